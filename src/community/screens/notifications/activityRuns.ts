/** "<<Marek|route://…>> likes it" gives Marek in bold; a "|" outside of such markup is text like any other. */
export const activityRuns = (text: string) =>
  text.split(/<<(.*?)>>/).map((piece, index) => {
    const isMarkup = index % 2 === 1 && piece.includes('|');
    return { text: isMarkup ? piece.slice(0, piece.indexOf('|')) : piece, isBold: isMarkup };
  });

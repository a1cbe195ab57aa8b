/** More than its two lines hold: browsers need seconds to lay out a name of thousands of letters. */
const LONGEST_RUN = 600;

/** "<<Marek|route://…>> likes it" gives Marek in bold; a "|" outside of such markup is text like any other. */
export const activityRuns = (text: string) =>
  text.split(/<<((?:(?!<<).)*?)>>/).map((piece, index) => {
    const isMarkup = index % 2 === 1 && piece.includes('|');
    const shown = isMarkup ? piece.slice(0, piece.indexOf('|')) : piece;
    return { text: shown.slice(0, LONGEST_RUN), isBold: isMarkup };
  });

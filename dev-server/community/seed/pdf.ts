/**
 * Writes a PDF by hand: drawPage turns the lines of a page into drawing instructions, and makePdf
 * wraps these in numbered objects and ends with the table of where each object begins. Lengths and
 * places are counted in characters but read as bytes, so the text has to stay within ASCII.
 */
const [WIDTH, HEIGHT, MARGIN] = [420, 595, 44];
const LINE = 17;

/**
 * Brackets enclose a string in a PDF, so those within it need a backslash, and so does the
 * backslash itself: "(Always)" becomes "\(Always\)".
 */
const escapeText = (text: string) => text.replace(/[\\()]/g, '\\$&');

/** Sizes of the lines: the first one of a page is its title. */
function drawPage([title = '', ...lines]: string[]) {
  const top = HEIGHT - MARGIN - 20;
  const body = lines.map((line) => `(${escapeText(line)}) Tj T*`).join('\n');
  return `BT /F2 20 Tf ${MARGIN} ${top} Td (${escapeText(title)}) Tj ET
0.85 0.28 0.11 RG 2 w ${MARGIN} ${top - 12} m ${MARGIN + 60} ${top - 12} l S
BT /F1 11 Tf ${LINE} TL ${MARGIN} ${top - 40} Td
${body}
ET`;
}

/** A document of plain pages; its letters are those of English. */
export function makePdf(pages: string[][]): Uint8Array {
  // Objects 1 to 4 are the catalogue, the list of pages and the two fonts. Each page then takes
  // two numbers, its own and that of its content: the second page is 7 and its content 8.
  const firstPage = 5;
  const kids = pages.map((_, index) => `${firstPage + index * 2} 0 R`).join(' ');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold >>',
    ...pages.flatMap((lines, index) => {
      const content = drawPage(lines);
      const contentId = firstPage + index * 2 + 1;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> /Contents ${contentId} 0 R >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let text = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // Has to be read before the object is appended, as it marks where that object starts.
    const place = text.length;
    text += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const end = text.length;
  text += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  text += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${end}\n%%EOF\n`;
  return new TextEncoder().encode(text);
}

/**
 * Writes a PDF by hand: lines become pages, pages become numbered objects, and a table of byte
 * offsets closes the file. The text is encoded as latin1, one byte per character, which is why
 * string lengths can serve as offsets.
 */
const linesPerPage = 50;

/** A plain PDF of text lines, for statements and exports. */
export function base64Pdf(title: string, lines: string[]): string {
  const pages: string[][] = [];
  // `i === 0` gives an empty list one page with just the title; 120 lines start pages at 0, 50 and
  // 100.
  for (let i = 0; i === 0 || i < lines.length; i += linesPerPage) {
    pages.push([title, '', ...lines.slice(i, i + linesPerPage)]);
  }
  const contents = pages.map((page) => {
    const text = page.map((line) => `(${line.replace(/[\\()]/g, '\\$&')}) '`).join('\n');
    return `BT /F1 10 Tf 14 TL 50 800 Td\n${text}\nET`;
  });
  // Position decides the object number: page 0 is object 4 with its content in 5, page 1 is 6 and
  // 7.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, i) => `${4 + 2 * i} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...contents.flatMap((content, i) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${5 + 2 * i} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
      `<< /Length ${Buffer.byteLength(content, 'latin1')} >>\nstream\n${content}\nendstream`,
    ]),
  ];

  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, i) => {
    // Taken before the object is appended, so it points at its first byte.
    const offset = file.length;
    file += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return String(offset).padStart(10, '0');
  });
  const table = offsets.map((offset) => `${offset} 00000 n \n`).join('');
  file +=
    `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}` +
    `trailer << /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF`;
  return Buffer.from(file, 'latin1').toString('base64');
}

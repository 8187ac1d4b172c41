/**
 * Turns a title and paragraphs into the bytes of a PDF by writing its syntax by hand. The text is
 * wrapped and escaped into one content stream, and the numbered objects are followed by a table of
 * where each one begins. Those places and the stream's length are counted in characters, which
 * works because `latin1` writes one byte for each.
 */
const lineLength = 82;

function wrap(text: string): string[] {
  const lines = [''];
  for (const word of text.split(/\s+/)) {
    const line = `${lines.at(-1)} ${word}`.trim();
    if (line.length <= lineLength) lines[lines.length - 1] = line;
    else lines.push(word);
  }
  return lines;
}

const quoted = (text: string) => `(${text.replace(/[\\()]/g, '\\$&')})`;

/** A document of one page. Letters are those of Western Europe. */
export function makePdf(title: string, paragraphs: readonly string[]): Buffer {
  const body = paragraphs.flatMap((paragraph) => [...wrap(paragraph), '']);
  const content = [
    'BT /F2 22 Tf 60 760 Td',
    `${quoted(title)} Tj`,
    '/F1 12 Tf 17 TL 0 -34 Td',
    ...body.map((line) => `${quoted(line)} Tj T*`),
    'ET',
  ].join('\n');
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  // References such as `4 0 R` count on this order: the number of an object is its index plus one.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R
      /Resources << /Font << /F1 5 0 R /F2 6 0 R >> >> >>`,
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    font('Helvetica'),
    font('Helvetica-Bold'),
  ];

  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // An entry of the table must be exactly 20 bytes long, hence the padding and the blank before
    // the line break.
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}

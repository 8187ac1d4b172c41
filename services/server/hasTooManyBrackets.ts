/** A shared folder of 1000 colors with the largest scans has 4.8 million. */
const mostSigns = 6_000_000;

/** Goes on only while there may be few enough. */
function count(text: string, sign: string): number {
  let found = 0;
  for (let at = text.indexOf(sign); at >= 0 && found <= mostSigns; at = text.indexOf(sign, at + 1)) found++;
  return found;
}

/** Whether a text may hold so many values that to read it as JSON stops the services, or takes all memory. */
export function hasTooManyBrackets(text: string): boolean {
  const brackets = count(text, '[') + count(text, '{');
  const commas = count(text, ',');
  // Records have a bracket for every five commas. A single object with millions of keys takes a minute to read.
  return brackets + commas > mostSigns || commas > 500_000 + 20 * brackets;
}

/** A shared folder of 1000 colors with the largest scans has 4.8 million. */
const mostSigns = 6_000_000;
/** Real records have a bracket for every five commas. One object with millions of keys takes a minute to read. */
const mostWithoutBrackets = 500_000;

/** Stops when there are too many in any case. */
function count(text: string, sign: string): number {
  let found = 0;
  for (let at = text.indexOf(sign); at >= 0 && found <= mostSigns; at = text.indexOf(sign, at + 1)) found++;
  return found;
}

/** Whether a text may hold so many values that to read it as JSON stops the services, or takes all memory. */
export function hasTooManyBrackets(text: string): boolean {
  const brackets = count(text, '[') + count(text, '{');
  const signs = brackets + count(text, ',');
  return signs > Math.min(mostSigns, mostWithoutBrackets + 20 * brackets);
}

/** Records have one in a hundred characters, so the largest upload stays far below. */
const mostBrackets = 5_000_000;

/** Whether a text may hold so many lists and objects that to read it as JSON takes all memory. */
export function hasTooManyBrackets(text: string): boolean {
  let count = 0;
  for (const bracket of ['[', '{']) {
    for (let at = text.indexOf(bracket); at >= 0; at = text.indexOf(bracket, at + 1)) {
      if (++count > mostBrackets) return true;
    }
  }
  return false;
}

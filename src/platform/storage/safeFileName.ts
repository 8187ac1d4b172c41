/** Phones read a file's path as an address, in which "%2F" is a slash. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: these are what must go.
const unsafe = /[/\\\u0000-\u001f\u007f]|%(?=[0-9a-f]{2})/gi;

/** A name from outside, which can't lead into another folder. Ordinary names stay as they are. */
export function safeFileName(name: string): string {
  const safe = name.replace(unsafe, '_');
  return safe === '.' || safe === '..' || safe === '' ? '_' : safe;
}

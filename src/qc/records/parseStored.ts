/** Columns hold their structured values as JSON. Nothing for a text that can't be read. */
export function parseStored(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The text for a column; missing values are an empty object there. */
export const stringifyRemoteJSON = (value: unknown): string => JSON.stringify(value ?? {});

export const codeSeparator = ' • ';

/** Some products have several codes in one text. The first alone identifies them. */
export const firstCodeOf = (codes: string): string =>
  codes.includes(codeSeparator) ? codes.split(codeSeparator, 1)[0].trim() : codes;

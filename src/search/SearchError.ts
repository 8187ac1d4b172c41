export type SearchErrorCode =
  /** The package is searched on the phone, and its library isn't there. */
  | 'missing_library'
  /** The package has no colours for the connected instrument. */
  | 'unfit_instrument'
  /** The search services find nothing useful for so few characters. */
  | 'short_text'
  /** The library on the phone says nothing. A silent service fails as without a network. */
  | 'no_answer';

/** What pages answer in their own way. */
export class SearchError extends Error {
  override readonly name = 'SearchError';

  constructor(readonly code: SearchErrorCode) {
    super(code);
  }
}

export const searchErrorCodeOf = (error: unknown): SearchErrorCode | undefined =>
  error instanceof SearchError ? error.code : undefined;

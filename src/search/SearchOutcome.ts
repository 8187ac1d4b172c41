/** How a search stands. Only one that has run can have found nothing. */
export type SearchOutcome<Results> =
  { state: 'searching' } | { state: 'found'; results: Results } | { state: 'failed'; error: unknown };

/** The results that there are, also while another search runs. */
export const resultsOf = <Results>(outcome: SearchOutcome<Results>): Results | undefined =>
  outcome.state === 'found' ? outcome.results : undefined;

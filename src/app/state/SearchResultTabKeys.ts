/** The tabs of match results. */
export enum SearchResultTabKeys {
  corvane = 'corvane',
  ral = 'ral',
  orvik = 'orvik',
  default = 'default',
  scan = 'scan',
}

/** How a sample compares with its limits, as stored results say it. */
export enum QCResultType {
  Pass = 'PASS',
  Warn = 'Warn',
  Fail = 'Fail',
  Incomplete = 'Incomplete',
}

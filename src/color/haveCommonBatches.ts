import { type ComparedPair, commonBatches } from './commonBatches';

/** Whether two colours can be compared. One alone waits for any other. */
export const haveCommonBatches = (pair: ComparedPair): boolean =>
  !pair.standardWrapper || !pair.sampleWrapper || commonBatches(pair).length > 0;

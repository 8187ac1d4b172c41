/*
 * Gives a QC result the colour and the word it is shown with. A missing result, or one the table
 * doesn't hold, looks like an incomplete one.
 */
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { QCResultType } from '../records/QCResultType';

const { green, yellow, red } = brantixColorDefs;

const looks: Record<QCResultType, readonly [color: string, text: string]> = {
  [QCResultType.Pass]: [green, 'Pass'],
  [QCResultType.Warn]: [yellow, 'Warn'],
  [QCResultType.Fail]: [red, 'Fail'],
  [QCResultType.Incomplete]: ['#FFFFFF', 'Incomplete'],
};

/** The texts are English in every language. */
export const colorAndTextForQCResult = (result?: QCResultType | null) =>
  looks[result ?? QCResultType.Incomplete] ?? looks[QCResultType.Incomplete];

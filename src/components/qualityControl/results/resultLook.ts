import { toFixedText } from '@/lib/toFixedText';
import { colorAndTextForQCResult } from '@/qc/judging/colorAndTextForQCResult';
import { QCResultType } from '@/qc/records/QCResultType';

/** The color of bars and marks. */
export const resultColor = (result?: QCResultType | null): string => colorAndTextForQCResult(result)[0];

/** For figures and messages: the red of bars is too dark for a text. */
export const failTextColor = '#ff5b5b';

export const resultTextColor = (result?: QCResultType | null): string =>
  result === QCResultType.Fail ? failTextColor : resultColor(result);

/** For those who can't see the colour. */
export const withResult = (name: string, result?: QCResultType): string =>
  result === undefined ? name : `${name}, ${colorAndTextForQCResult(result)[1]}`;

export const formatToleranceValue = (value?: number | null, digits = 2): string =>
  value === null || value === undefined ? '—' : toFixedText(value, digits);

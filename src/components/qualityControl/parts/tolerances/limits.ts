import { readLimit } from '@/qc/settings/readLimit';

interface Limits<Value> {
  warn: Value;
  fail: Value;
}

export type LimitTexts = Limits<string>;

export const limitTexts = ({ warn, fail }: Limits<number>): LimitTexts => ({
  warn: String(warn),
  fail: String(fail),
});

export type LimitState = 'negative' | 'inverted' | 'warnInactive' | 'fine';

/** What is wrong with limits as they are typed. A text that isn't a number yet is no fault. */
export function limitState(texts: LimitTexts): LimitState {
  const [warn, fail] = [readLimit(texts.warn), readLimit(texts.fail)];
  if (warn < 0 || fail < 0) return 'negative';
  if (warn > fail) return 'inverted';
  return warn === fail ? 'warnInactive' : 'fine';
}

export const isInvalid = (state: LimitState): boolean => state === 'negative' || state === 'inverted';

/** The limits to store; nothing as long as they can't be. */
export function readLimits(texts: LimitTexts): Limits<number> | undefined {
  const [warn, fail] = [readLimit(texts.warn), readLimit(texts.fail)];
  return warn >= 0 && fail >= warn ? { warn, fail } : undefined;
}

import { cloudNow } from '@/platform/fetch/cloudTime';

const inSeconds = (ms: number) => Math.floor(ms / 1000);

/** Whole seconds since the epoch. Fails for what is no date, so that no record is stored without its time. */
export function toUnix(date: Date | string): number {
  const seconds = inSeconds(new Date(date).getTime());
  if (Number.isNaN(seconds)) throw new RangeError(`Not a date: ${date}`);
  return seconds;
}

export const fromUnix = (seconds: number): string => new Date(seconds * 1000).toISOString();

/** Now, for records: which of two changes is the later one must not depend on the phones' own clocks. */
export const unixNow = (): number => inSeconds(cloudNow());

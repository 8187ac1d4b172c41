import { getLang } from './getLang';

/** Seconds or milliseconds since the epoch, a text such as records hold, or a date. */
export type DateLike = number | string | Date;

/** In seconds the year 5138, in milliseconds the year 1973. */
const largestSeconds = 100_000_000_000;

function toDate(value: DateLike): Date {
  return new Date(typeof value === 'number' && value <= largestSeconds ? value * 1000 : value);
}

export const nowISO = (): string => new Date().toISOString();
export const formatISO = (date: DateLike): string => toDate(date).toISOString();

/** A day that the month lacks runs over into the next: 31 January and one month make 3 March. */
export function addMonths(date: Date | string | number, count: number): Date {
  const result = new Date(date);
  result.setMonth(result.getMonth() + count);
  return result;
}

export const addYears = (date: Date | string | number, count: number): Date => addMonths(date, 12 * count);

export const diffMinutes = (a: Date, b: Date): number => Math.round((a.getTime() - b.getTime()) / 60_000);

/** A formatter takes long to make, and lists write many dates. */
function formatterOf(fields: Intl.DateTimeFormatOptions, language = getLang) {
  const formatters = new Map<string, Intl.DateTimeFormat>();
  return (date: DateLike): string => {
    const lang = language();
    const formatter = formatters.get(lang) ?? new Intl.DateTimeFormat(lang, fields);
    formatters.set(lang, formatter);
    return formatter.format(toDate(date));
  };
}

const day = { year: 'numeric', month: 'short', day: 'numeric' } as const;
const time = { hour: 'numeric', minute: '2-digit' } as const;

/** Mar 5, 2024 */
export const formatDate = formatterOf(day);
/** Lists group their rows under this text. */
export const getDateGroupKey = formatDate;
/** Mar 5, 2024, 2:07 PM */
export const formatDateTime = formatterOf({ ...day, ...time });
/** Mar 5, 2024, 2:07:09 PM */
export const formatDateTimeFull = formatterOf({ ...day, ...time, second: '2-digit' });
/** March 5, 2024 at 2:07 PM */
export const formatLongLocalized = formatterOf({ ...day, ...time, month: 'long' });
/** 2:07 PM */
export const formatTime = formatterOf(time);

const american = () => 'en-US';

/** 03/05/2024 in every language */
export const formatDateSlash = formatterOf({ year: 'numeric', month: '2-digit', day: '2-digit' }, american);
const americanTime = formatterOf({ ...time, second: '2-digit', hour12: true }, american);
/** 03/05/2024 2:07:09 PM in every language; some systems put a narrow blank before PM, which other programs misread. */
export const formatDateSlashTime = (date: DateLike): string =>
  `${formatDateSlash(date)} ${americanTime(date).replace(/\s/, ' ')}`;

/** 2024-03-05 14:07:09, in the phone's time zone */
export function formatISODateTime(date: DateLike): string {
  const local = toDate(date);
  const [month, dayOfMonth, ...clock] = [
    local.getMonth() + 1,
    local.getDate(),
    local.getHours(),
    local.getMinutes(),
    local.getSeconds(),
  ].map((part) => String(part).padStart(2, '0'));
  return `${local.getFullYear()}-${month}-${dayOfMonth} ${clock.join(':')}`;
}

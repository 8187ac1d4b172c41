/*
 * Words a time in milliseconds for display, with "Today at" for the current local day and an
 * English date with its hour otherwise.
 */
import { formatTime } from '@/i18n/dates';

const dayAndHour = new Intl.DateTimeFormat('en', {
  year: 'numeric',
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
});

export function shortFormatDate(ms: number): string {
  const date = new Date(ms);
  const isToday = date.toDateString() === new Date().toDateString();
  return isToday ? `Today at ${formatTime(date)} ` : dayAndHour.format(date);
}

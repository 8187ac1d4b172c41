import type { PaletteItem } from '@/datastore/records/PaletteItem';

/** That of the instrument whose files the firm's colour software reads. */
const batch = 'km-2';

const firstMeasuredNm = 400;
const lastMeasuredNm = 700;
const wavelengths = Array.from({ length: 40 }, (_, index) => 360 + 10 * index);
const headers = ['Name', 'Alt Name', 'System', 'Date', 'Time', 'Sensor', 'Status', ...wavelengths];

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** In the time zone of the phone. */
export function formatDateTimeForTrismere(timestamp: string): { date: string; time: string } {
  const moment = new Date(timestamp);
  const hours = moment.getHours();
  const clock = [hours % 12 || 12, moment.getMinutes(), moment.getSeconds()].map(twoDigits).join(':');
  return {
    date: [twoDigits(moment.getMonth() + 1), twoDigits(moment.getDate()), moment.getFullYear()].join('/'),
    time: `${clock} ${hours < 12 ? 'AM' : 'PM'}`,
  };
}

/** The curves of colours, parted by tabs; nothing when one of them has no curve of the needed kind. */
export function buildTrismereTable(items: readonly PaletteItem[]): string | undefined {
  // A picture has no colour at all, and its place in the folder says nothing to the firm.
  const colors = items.filter((item) => item.colors().length > 0);
  const rows: string[] = [];
  for (const item of colors) {
    const spectrum = item.supported_batches.includes(batch) ? item.spectrum({ batch }) : null;
    if (!spectrum) return undefined;
    const { date, time } = formatDateTimeForTrismere(item.locallyCreatedAt);
    const name = (item.code() || item.name()).replace(/\s+/g, ' ');
    const values = wavelengths.map((wavelength) => {
      const value = spectrum.curve[(wavelength - firstMeasuredNm) / 10];
      return value === undefined || wavelength > lastMeasuredNm ? '0.0' : String(value * 100);
    });
    rows.push([name, '', '', date, time, '136', 'CRIISS', ...values].join('\t'));
  }
  return rows.length > 0 ? `${[headers.join('\t'), ...rows].join('\n')}\n` : undefined;
}

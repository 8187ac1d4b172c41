import { Lab } from '@/color-science/Lab';
import { colorFormatTitle } from './colorFormats';
import { formatColorReadout, type ReadoutInput } from './formatColorReadout';

// Exports always have the Lab; the format that the user has chosen adds its columns to it.

export const formatAddsColumns = (format?: string | null): format is string => !!format && format !== 'lab';

/** Nothing for a format without columns of its own. */
export function displayFormatColumns(format?: string | null) {
  if (!formatAddsColumns(format)) return undefined;
  const lab = new Lab({ L: 50 });
  const derived = { okLab: lab.toOKLab(), okLch: lab.toOKLch(), cmyk: [0, 0, 0, 0] };
  const channelLabels = formatColorReadout({ format, lab, ...derived }).map(({ label }) => label);
  return channelLabels.length > 0 ? { format, title: colorFormatTitle(format), channelLabels } : undefined;
}

/** In the order of the columns. */
export const displayFormatValues = ({
  format,
  lab,
  ...derived
}: Omit<ReadoutInput, 'lab'> & { lab?: Lab | null }): string[] =>
  lab && formatAddsColumns(format)
    ? formatColorReadout({ format, lab, ...derived }).map(({ value }) => value)
    : [];

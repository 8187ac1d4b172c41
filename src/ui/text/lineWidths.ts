import type { TextLine } from '@/platform/textLines/types';

export const widestLine = (lines: readonly TextLine[]): number | undefined =>
  lines.length ? Math.max(...lines.map(({ width }) => width)) : undefined;

/** Width of the last line as a share of the mean width of the others. */
export function lastLineRatio(lines: readonly TextLine[]): number {
  const widths = lines.map(({ width }) => width);
  const last = widths.pop() ?? 0;
  return last / (widths.reduce((sum, width) => sum + width, 0) / widths.length);
}

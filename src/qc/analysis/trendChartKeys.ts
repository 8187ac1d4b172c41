import type { ToleranceChart } from './toleranceCharts';

/** Names a chart within a job, for the list of hidden ones that each phone keeps. */
export const chartKey = (partUUID: string, chartId: string): string => `${partUUID}|${chartId}`;

export const scatterChartId = (groupKey: string): string => `scatter:${groupKey}`;

export const toleranceChartId = ({ entry }: Pick<ToleranceChart, 'entry'>): string => entry.id ?? '';

/** Both in the order of the charts. */
export function partitionTrendCharts<Chart extends Pick<ToleranceChart, 'entry'>>(
  charts: readonly Chart[],
  partUUID: string,
  hiddenKeys: readonly string[],
): { visible: Chart[]; hidden: Chart[] } {
  const isHidden = (chart: Chart) => hiddenKeys.includes(chartKey(partUUID, toleranceChartId(chart)));
  return { visible: charts.filter((chart) => !isHidden(chart)), hidden: charts.filter(isHidden) };
}

/** The keys that a phone has stored; anything else hides nothing. */
export function readHiddenKeys(stored: string | null): string[] {
  try {
    const keys: unknown = JSON.parse(stored ?? '[]');
    return Array.isArray(keys) ? keys.filter((key) => typeof key === 'string') : [];
  } catch {
    return [];
  }
}

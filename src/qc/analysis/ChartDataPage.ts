import type { LimitValue } from './limitValues';

/** Explains a key figure and names the runs behind it. */
export interface ChartDataPage {
  title: string;
  value: number | null;
  /** The unit of the figure and of all values. */
  unit: string;
  decimals: number;
  warnLevel: number;
  failLevel: number;
  /** How the figure is worked out, in paragraphs. */
  explanation: string[];
  /** The oldest run first. */
  rows: ChartDataRow[];
}

export interface ChartDataRow extends LimitValue {
  /** Small lines below the name of the run. */
  sublabels: string[];
  onPress(): void;
}

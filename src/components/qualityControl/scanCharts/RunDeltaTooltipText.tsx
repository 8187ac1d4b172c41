import { toFixedText } from '@/lib/toFixedText';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import type { TickHighlight } from '@/ui/charts/frame/tickAt';
import { runPointName } from './runPointName';
import { ToolTipLines } from './ToolTipLines';

export interface RunPoint {
  /** The number of the run where there is an `xIndex`, else its place from 0. */
  x: number | string;
  y: number;
  /** The place of the point in its series, from 0. */
  xIndex?: number;
  run?: Pick<QCJobRun, 'shortShortCompletedAt'>;
}

interface RunDeltaTooltipTextProps {
  data?: readonly RunPoint[];
  highlightEvent: TickHighlight;
  valueUnit?: string;
  digits?: number;
}

export function RunDeltaTooltipText({
  data,
  highlightEvent,
  valueUnit = 'ΔE',
  digits = 2,
}: RunDeltaTooltipTextProps) {
  const point = data?.[highlightEvent.tickIndex];
  if (!point) return null;
  return <ToolTipLines label={runPointName(point)} value={`${toFixedText(point.y, digits)} ${valueUnit}`} />;
}

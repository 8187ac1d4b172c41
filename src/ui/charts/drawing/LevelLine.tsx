import { Line } from 'react-native-svg';
import { useChart } from './Chart';

interface LevelLineProps {
  y: number;
  color: string;
  width?: number;
  /** Lengths of dash and gap. */
  dashes?: number[];
  /** Where it begins and ends, on the bottom axis; without them it crosses the whole plot. */
  from?: number;
  to?: number;
}

/** A horizontal line that marks a value. */
export function LevelLine({ y: value, color, width = 1, dashes, from, to }: LevelLineProps) {
  const { x, y, left, right } = useChart();
  return (
    <Line
      x1={from === undefined ? left : x(from)}
      x2={to === undefined ? right : x(to)}
      y1={y(value)}
      y2={y(value)}
      stroke={color}
      strokeWidth={width}
      strokeDasharray={dashes}
    />
  );
}

/*
 * Limits its children to the plot of the surrounding chart, through a clip path that the group
 * refers to by id. Axis labels outside the plot must therefore not be children.
 */
import type { ReactNode } from 'react';
import { ClipPath, Defs, G, Rect } from 'react-native-svg';
import { useDrawingId } from '../../useDrawingId';
import { useChart } from './Chart';

/** Cuts off what reaches beyond the axes. */
export function PlotArea({ children }: { children: ReactNode }) {
  const { left, right, top, bottom } = useChart();
  const id = useDrawingId();
  return (
    <>
      <Defs>
        <ClipPath id={id}>
          <Rect x={left} y={top} width={Math.max(0, right - left)} height={Math.max(0, bottom - top)} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>{children}</G>
    </>
  );
}

import { useState } from 'react';
import { type ChartWrapperProps, ChartWrapperWithGestureResponder } from './ChartWrapperWithGestureResponder';

/** A chart whose title makes room for a tooltip while a finger is on the plot. */
export function ChartWrapperWithGestureTooltip({
  data,
  TitleComponent,
  onTickHighlight,
  ...props
}: ChartWrapperProps) {
  const [isHighlighted, setHighlighted] = useState(false);
  if (!data) return null;
  return (
    <ChartWrapperWithGestureResponder
      enableGestures
      data={data}
      TitleComponent={isHighlighted ? null : TitleComponent}
      onTickHighlight={(tick) => {
        setHighlighted(tick !== null);
        onTickHighlight?.(tick);
      }}
      {...props}
    />
  );
}

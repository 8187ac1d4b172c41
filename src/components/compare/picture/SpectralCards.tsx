/*
 * Shows two charts of a spectral pair, each in a card that holds the picture until its chart
 * reports that it has been drawn.
 */
import { type ReactNode, useState } from 'react';
import { useHoldPicture } from '@/components/shareImage/pictureParts';
import { strings } from '@/i18n/strings';
import { BrantixGraph } from '@/ui/charts/BrantixGraph';
import { LabPlot } from '@/ui/charts/LabPlot';
import type { SpectralPair } from '../CompareDeltaHelper';
import { PictureCard } from './PictureCard';

/** What only the curves of both colors can tell. */
export const SpectralCards = (pair: SpectralPair) => (
  <>
    <ChartCard title={strings.products.lab_plot_section_header}>
      {(onDrawn) => <LabPlot {...pair} onRenderComplete={onDrawn} />}
    </ChartCard>
    <ChartCard title={strings.products.brantix_graph_section_header}>
      {(onDrawn) => <BrantixGraph {...pair} renderForViewShot onRenderComplete={onDrawn} />}
    </ChartCard>
  </>
);

interface ChartCardProps {
  title: string;
  /**
   * Called during render with the callback that the chart must invoke when drawn; a chart that
   * drops it keeps holding the picture.
   */
  children: (onDrawn: () => void) => ReactNode;
}

function ChartCard({ title, children: draw }: ChartCardProps) {
  // Goes from false to true once and is not reset, so repeated reports are harmless. Being kept
  // per card, one finished chart does not release the other.
  const [isDrawn, setDrawn] = useState(false);
  useHoldPicture(isDrawn);
  return (
    <PictureCard title={title} height={300}>
      {draw(() => setDrawn(true))}
    </PictureCard>
  );
}

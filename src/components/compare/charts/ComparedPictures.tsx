/*
 * Lays out the pictures of a comparison as cards in a pager: the caller's own content first, then
 * curves, a Lab plot and a metamerism view. The last three need the spectral pair and share it
 * unchanged. Touching the curves locks the pager until the interaction ends.
 */
import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { BrantixGraph } from '@/ui/charts/BrantixGraph';
import { LabPlot } from '@/ui/charts/LabPlot';
import { MetamerismViz } from '@/ui/charts/MetamerismViz';
import { Pager, type PagerHandle } from '@/ui/Pager';
import type { SpectralPair } from '../CompareDeltaHelper';
import { colorDetailItemStyle, PagerCard } from '../cards/PagerCard';

interface ComparedPicturesProps {
  /**
   * Without a pair the pager has just the first page.
   */
  spectralPair?: SpectralPair;
  /** What the first page shows. */
  children: ReactNode;
}

/** Where the curves stand in the pager. */
const curvesPage = 1;

/** A comparison in pictures, page by page. */
export function ComparedPictures({ spectralPair, children }: ComparedPicturesProps) {
  const pager = useRef<PagerHandle>(null);
  // Reading values on the curves is itself a gesture, so the pager is locked meanwhile and doesn't
  // compete for it.
  const [isReadingValues, setReadingValues] = useState(false);
  return (
    <Pager ref={pager} isLocked={isReadingValues}>
      <PictureCard>{children}</PictureCard>
      {spectralPair && [
        <PictureCard key="curves">
          <BrantixGraph
            {...spectralPair}
            style={{ backgroundColor: themeProvider.colors.card.background, borderRadius: 10 }}
            onInteractionStart={() => {
              // The children are page 0, so the curves are page 1; a card put before them has to
              // change curvesPage too. Going there brings the curves back into place if the touch
              // began while they were only partly in view.
              setReadingValues(true);
              pager.current?.goToPage(curvesPage);
            }}
            onInteractionEnd={() => setReadingValues(false)}
          />
        </PictureCard>,
        <PictureCard key="lab">
          <LabPlot {...spectralPair} />
        </PictureCard>,
        <PictureCard key="metamerism">
          <MetamerismViz {...spectralPair} />
        </PictureCard>,
      ]}
    </Pager>
  );
}

const PictureCard = ({ children }: { children: ReactNode }) => (
  <View style={colorDetailItemStyle}>
    <PagerCard>{children}</PagerCard>
  </View>
);

/*
 * Builds a pager of tables for two colors, each card with the same pair of hex colors for its
 * columns. The fixed notations are computed during render, while CMYK has a card of its own that
 * waits for its values and can be switched off by the theme.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { toColumnTable } from '@/color/compare/compareTable';
import { themeProvider } from '@/theme/themeManager';
import { Pager } from '@/ui/Pager';
import { useCmykTable } from '../cards/useCmykTable';
import type { DeltaAttrHelper } from '../DeltaAttrHelper';
import { useHelpers } from '../useHelpers';
import { DetailTableCard } from './DetailTableCard';

interface DetailSwiperProps {
  standard?: ColorWrapper;
  sample?: ColorWrapper;
}

interface SideColors {
  standardHex?: string;
  sampleHex?: string;
}

/**
 * Each entry is both the notation asked of the helper and the key of its card, so entries must be
 * unique.
 */
const notations = ['lab', 'lch', 'rgb'];

/** Two colors and their difference, one card for each notation. */
export function DetailSwiper({ standard, sample }: DetailSwiperProps) {
  const { deltaAttrHelper } = useHelpers({ standard, sample });
  const [sampleHex, standardHex] = deltaAttrHelper.daylightHexes();
  const colors = { standardHex, sampleHex };
  return (
    <Pager pageShare={0.9}>
      {notations.map((notation) => (
        <DetailTableCard
          key={notation}
          table={toColumnTable(deltaAttrHelper.asCompareTable(notation))}
          {...colors}
        />
      ))}
      {!themeProvider.options.hideCMYKOptions && (
        <CmykDetailCard deltaAttrHelper={deltaAttrHelper} {...colors} />
      )}
    </Pager>
  );
}

/**
 * A component of its own because useCmykTable is a hook: its state and effect exist only while the
 * card is shown.
 */
const CmykDetailCard = ({
  deltaAttrHelper,
  ...colors
}: SideColors & { deltaAttrHelper: DeltaAttrHelper }) => (
  <DetailTableCard table={useCmykTable(deltaAttrHelper).table} {...colors} />
);

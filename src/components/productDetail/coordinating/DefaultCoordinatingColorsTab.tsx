import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { SimilarColors } from '../similar/SimilarColors';
import { useSimilarColors } from '../similar/useSimilarColors';
import { CoordinatingColors } from './CoordinatingColors';
import { useShownCoordinatingColors } from './useCoordinatingColors';

/** Products that go with a color, and those that come close to it. */
export const DefaultCoordinatingColorsTab = ({ wrapper }: { wrapper?: ColorWrapper | null }) =>
  wrapper ? <ColorsAround wrapper={wrapper} /> : null;

function ColorsAround({ wrapper }: { wrapper: ColorWrapper }) {
  const coordinating = useShownCoordinatingColors(wrapper);
  const similar = useSimilarColors(wrapper);
  return (
    <>
      <SectionHeader title={strings.products.coordinating_colors_tab} />
      <CoordinatingColors colors={coordinating} />
      <SectionHeader title={strings.pelmont.similar_colors} />
      <SimilarColors showBrands colors={similar} />
    </>
  );
}

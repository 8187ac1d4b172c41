import { useMemo, useState } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';

/** The colour of a product that the user has chosen on the page; until then the one that the page was opened with. */
export function useStandardWrapperWithSelectedColor(wrapper?: ColorWrapper | null) {
  const [selectedColorIndex, setSelectedColorIndex] = useState(wrapper?.selectedIndex ?? 0);
  const standardWrapper = useMemo(
    () => wrapper?.withSelectedIndex(selectedColorIndex),
    [wrapper, selectedColorIndex],
  );
  return { standardWrapper, selectedColorIndex, setSelectedColorIndex };
}

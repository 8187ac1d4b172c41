import { createContext, type PropsWithChildren, useContext } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { useComponentHeight } from '@/ui/useComponentHeight';

const ignore = (_event: LayoutChangeEvent) => {};

/** The parts of the page's colour banner, which measures them; 0 before that. */
const BannerLayout = createContext({
  headerHeight: 0,
  stripHeight: 0,
  onHeaderLayout: ignore,
  onStripLayout: ignore,
});

/** Around a page whose details make room for its colour banner. */
export function BannerLayoutProvider({ children }: PropsWithChildren) {
  const [headerHeight, onHeaderLayout] = useComponentHeight();
  const [stripHeight, onStripLayout] = useComponentHeight();
  return (
    <BannerLayout value={{ headerHeight, stripHeight, onHeaderLayout, onStripLayout }}>
      {children}
    </BannerLayout>
  );
}

const leastForDetails = 250;

export function useBannerLayout() {
  const { headerHeight, ...layout } = useContext(BannerLayout);
  const { height } = useAppDims();
  /** What all of the banner's parts need. */
  const contentHeight = headerHeight && headerHeight + layout.stripHeight;
  return {
    ...layout,
    contentHeight,
    /** The height of the banner at rest. */
    expandedHeight: Math.max(0.45 * height, contentHeight),
    /** Whether it would leave the details too little of a low window. */
    isCrowded: height - contentHeight < leastForDetails,
  };
}

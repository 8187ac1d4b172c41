import { useFrameSize } from '@react-navigation/elements';

/** Of a page that stands in a stack. On large iPads modal ones are cards, which are narrower than the window. */
export const usePageWidth = (): number => useFrameSize(({ width }) => width);

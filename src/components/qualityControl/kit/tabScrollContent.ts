import { StyleSheet } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';

/** Of what scrolls in the tabs of an analysis; the buttons of the page float above its end. */
export const { TAB_SCROLL_CONTENT } = StyleSheet.create({
  TAB_SCROLL_CONTENT: { padding: scale(18), paddingBottom: verticalScale(140) },
});

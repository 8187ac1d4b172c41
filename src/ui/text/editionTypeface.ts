import type { TextStyle } from 'react-native';
import { themeManager } from '@/theme/themeManager';

const pelmontTypeface: TextStyle = { fontFamily: 'PO Tarpline VF' };

/** Nothing for editions that use the phone's own typeface. */
export const editionTypeface = (): TextStyle | undefined =>
  themeManager.isPelmont ? pelmontTypeface : undefined;

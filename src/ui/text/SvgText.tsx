import { Text, type TextProps } from 'react-native-svg';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { editionTypeface } from './editionTypeface';

/** In a browser the toolkit gives it to texts, but not to those in drawings. */
const defaultTypeface = runsInBrowser
  ? '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif'
  : undefined;

/** A text within a drawing. */
export const SvgText = (props: TextProps) => (
  <Text fontFamily={editionTypeface()?.fontFamily ?? defaultTypeface} {...props} />
);

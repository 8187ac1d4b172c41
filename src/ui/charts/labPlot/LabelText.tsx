import type { TextProps } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import { SvgText } from '@/ui/text/SvgText';
import { LAB_PLOT_LAYOUT } from './layout';

/** Centered on its point. */
export const LabelText = ({ fontSize = LAB_PLOT_LAYOUT.labelSize, ...props }: TextProps) => (
  <SvgText
    fontSize={fontSize}
    dy={0.35 * Number(fontSize)}
    fontWeight="600"
    fill={themeProvider.colors.primary.content}
    textAnchor="middle"
    {...props}
  />
);

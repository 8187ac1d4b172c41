import { StyleSheet, View, type ViewProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import type { TextProps } from '@/ui/text/themedText';

// The pieces that the pages with calibration tiles are made of.

/** Height of the instrument's drawing to that of the area, and side of a tile to height of the drawing. */
export const ratios = { device: 0.6, tile: 0.9 };

export const Wrapper = (props: ViewProps) => <OuterWrapper {...props} />;

export const DeviceAndTileWrapper = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.area, style]} />
);

export const InstructionsWrapper = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.instructions, style]} />
);

export const InstructionsText = (props: TextProps) => <Text huge center primary {...props} />;

export const ScanButtonSize = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.scanButton, style]} />
);

export const scrollViewStyle = () => ({
  height: '100%' as const,
  backgroundColor: themeProvider.colors.primary.background,
});

const styles = StyleSheet.create({
  // In a low window it leaves room for the button below.
  area: { flexGrow: 1, flexBasis: 0, width: '100%', minHeight: scale(200), maxHeight: scale(400) },
  instructions: {
    width: '100%',
    minHeight: verticalScale(70),
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: verticalScale(20),
    paddingHorizontal: scale(20),
  },
  scanButton: { width: '100%', height: scale(50) },
});

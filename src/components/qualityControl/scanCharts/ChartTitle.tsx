import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

interface ChartTitleProps {
  title: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const ChartTitle = ({ title, style, textStyle }: ChartTitleProps) => (
  <View style={[styles.title, style]}>
    <Text primary large bold style={textStyle}>
      {title}
    </Text>
  </View>
);

interface ChartTitleWithLegendProps {
  title: string;
  LegendComponent: ComponentType;
}

export const ChartTitleWithLegend = ({ title, LegendComponent }: ChartTitleWithLegendProps) => (
  <View style={styles.row}>
    <ChartTitle title={title} style={styles.free} />
    <LegendComponent />
  </View>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: scale(14), paddingTop: verticalScale(10), paddingBottom: verticalScale(8) },
  row: { flexDirection: 'row', alignItems: 'center' },
  free: { flex: 1 },
});

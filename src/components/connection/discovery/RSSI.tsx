/*
 * Draws five bars of rising height and lights as many as litBars returns for the signal and the
 * device model.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { litBars } from './litBars';

interface RSSIProps {
  /** In dBm. */
  rssi?: number;
  deviceModel: string;
  square?: boolean;
  barColor?: ColorValue;
  barBackgroundColor?: ColorValue;
}

/**
 * The heights also serve as React keys, so each value has to be unique.
 */
const heights = [40, 55, 70, 85, 100] as const;

/** The strength of an instrument's signal as five bars. */
export function RSSI({
  rssi,
  deviceModel,
  square = false,
  barColor = themeProvider.colors.primaryButton.content,
  barBackgroundColor = themeProvider.colors.primary.contentSubtle,
}: RSSIProps) {
  // For a model other than zephor, -79 dBm gives (-79 + 100) / 35 * 5 = 3 bars. A missing rssi
  // gives 0.
  const count = litBars(rssi, deviceModel);
  return (
    <View style={styles.box} accessibilityLabel={`${count} / 5`}>
      <View style={styles.gap} />
      {heights.map((height, index) => (
        <Bar
          key={height}
          height={height}
          isLit={index < count}
          color={index < count ? barColor : barBackgroundColor}
          radius={square ? 0 : scale(4)}
        />
      ))}
    </View>
  );
}

interface BarProps {
  /** Percent of the box. */
  height: (typeof heights)[number];
  isLit: boolean;
  color: ColorValue;
  radius: number;
}

/**
 * Each bar brings the gap to its right, and the box adds the first one. With three lit bars the
 * width is split into 6 * 4 + 3 * 5 + 2 * 4 = 47 parts, so lit bars are slightly wider than the
 * others.
 */
const Bar = ({ height, isLit, color, radius }: BarProps) => (
  <>
    <View
      style={{ flex: isLit ? 5 : 4, height: `${height}%`, backgroundColor: color, borderRadius: radius }}
    />
    <View style={styles.gap} />
  </>
);

const styles = StyleSheet.create({
  box: { width: scale(26), height: scale(26), flexDirection: 'row', alignItems: 'flex-end' },
  gap: { flex: 4 },
});

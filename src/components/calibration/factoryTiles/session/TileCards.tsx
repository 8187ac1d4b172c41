import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type { ColorReading } from '@/color/ColorReading';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import { scale, verticalScale } from '@/theme/scaling';
import { useComponentSize } from '@/ui/useComponentSize';
import { CalibrationScanListItem, cardWidth } from './CalibrationScanListItem';
import type { TileCheck } from './TileVerificationSession';

interface TileCardsProps {
  checks: readonly TileCheck[];
  onScanComplete: (index: number, reading: ColorReading) => void;
}

const margin = scale(16);
const gap = scale(12);
const step = cardWidth + gap;

/** The tiles side by side. The instrument's own button scans for the one at the left edge. */
export function TileCards({ checks, onScanComplete }: TileCardsProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const [size, onLayout] = useComponentSize();
  const [current, setCurrent] = useState(0);
  const [scanned, setScanned] = useState<number>();

  /** A reading belongs to the tile at which its scan began, wherever the tester is by then. */
  const scanStepsOf = (index: number) => ({
    onScanStarted: () => setScanned(index),
    onScan(reading: ColorReading) {
      setScanned(undefined);
      if (index < checks.length - 1) scroller.current?.scrollTo({ x: (index + 1) * step, animated: true });
      onScanComplete(index, reading);
    },
    onScanError: () => setScanned(undefined),
  });
  useDeviceButtonScanning(scanStepsOf(current));

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const place = Math.round(nativeEvent.contentOffset.x / step);
    setCurrent(Math.max(0, Math.min(place, checks.length - 1)));
  };

  return (
    <View onLayout={onLayout}>
      {size && (
        <ScrollView
          ref={scroller}
          horizontal
          pagingEnabled
          snapToInterval={step}
          decelerationRate="fast"
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={onScroll}
          style={browserMargin}
          // Also the last card can reach the left edge.
          contentContainerStyle={[styles.cards, { paddingRight: size.width - margin - cardWidth }]}
        >
          {checks.map((check, index) => (
            <CalibrationScanListItem
              key={check.standard.code + check.standard.name}
              check={check}
              isCurrent={index === current}
              isScanning={index === scanned}
              scanSteps={scanStepsOf(index)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/** Browsers know no interval: they lay the edge of a card at that of the row. */
const browserMargin = { scrollPaddingLeft: margin } as ViewStyle;

const styles = StyleSheet.create({
  cards: { gap, paddingLeft: margin, paddingVertical: verticalScale(4) },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { scale, verticalScale } from '@/theme/scaling';
import { textSizes } from '@/theme/textSizes';
import type { TickHighlight } from '@/ui/charts/frame/tickAt';

interface CenteringToolTipProps {
  highlightEvent: TickHighlight;
  children: ReactNode;
}

/** Above a chart, beside the touched tick: right of it in the left half, left of it in the right half. */
export function CenteringToolTip({ highlightEvent: { x }, children }: CenteringToolTipProps) {
  const width = useAppDims().width - scale(60);
  const place = x < 0.5 * width ? { left: x } : { right: Math.max(0, width - x) };
  return (
    <View style={styles.strip}>
      <View style={[styles.content, place]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the title whose place it takes, so that the plot stays where it is.
  strip: { width: '100%', height: verticalScale(18) + 1.15 * textSizes.large },
  content: { position: 'absolute', bottom: 0, alignItems: 'center' },
});

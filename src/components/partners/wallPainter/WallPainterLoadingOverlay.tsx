import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import { NearTop } from './NearTop';

interface WallPainterLoadingOverlayProps {
  status: string;
  /** 0 to 1. */
  progress: number;
}

function wordsFor(status: string, progress: number): string | undefined {
  const { downloading_model, analyzing } = strings.wall_painter;
  if (status === 'downloading') return `${downloading_model} ${Math.round(100 * progress)}%`;
  if (status === 'loading') return downloading_model;
  return status === 'inferring' ? analyzing : undefined;
}

export const WallPainterLoadingOverlay = ({ status, progress }: WallPainterLoadingOverlayProps) => (
  <NearTop>
    <View aria-live="polite" style={styles.notice}>
      <View style={styles.row}>
        <ActivityIndicator size="small" color="#FFFFFF" />
        <Text medium color="#FFFFFF">
          {wordsFor(status, progress)}
        </Text>
      </View>
      {status === 'downloading' && (
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${100 * progress}%` }]} />
        </View>
      )}
    </View>
  </NearTop>
);

const styles = StyleSheet.create({
  notice: {
    gap: verticalScale(8),
    paddingHorizontal: scale(16),
    paddingVertical: verticalScale(10),
    borderRadius: scale(20),
    backgroundColor: '#2C2C2EE6',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scale(8) },
  track: { width: 200, height: 3, borderRadius: 2, backgroundColor: '#FFFFFF4D', overflow: 'hidden' },
  bar: { height: '100%', backgroundColor: '#FFFFFF' },
});

/*
 * Tells over the photo what is being waited for: a spinner with words and, while downloading, a
 * bar that fills with the progress.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';
import { NoticeOnPhoto } from './NoticeOnPhoto';

interface WallPainterLoadingOverlayProps {
  /**
   * Known values are 'downloading', 'loading' and 'inferring'. With another one the spinner stays,
   * but without words.
   */
  status: string;
  /** 0 to 1. */
  progress: number;
}

function wordsFor(status: string, progress: number): string | undefined {
  const { downloading_model, analyzing } = strings.wall_painter;
  // Rounded for the words alone: 0.426 reads 43%, while the bar is 42.6% wide.
  if (status === 'downloading') return `${downloading_model} ${Math.round(100 * progress)}%`;
  if (status === 'loading') return downloading_model;
  return status === 'inferring' ? analyzing : undefined;
}

export const WallPainterLoadingOverlay = ({ status, progress }: WallPainterLoadingOverlayProps) => (
  <NoticeOnPhoto>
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
  </NoticeOnPhoto>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scale(8) },
  track: { width: 200, height: 3, borderRadius: 2, backgroundColor: '#FFFFFF4D', overflow: 'hidden' },
  bar: { height: '100%', backgroundColor: '#FFFFFF' },
});

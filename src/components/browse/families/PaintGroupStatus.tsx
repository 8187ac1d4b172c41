/*
 * Chooses the one thing to say about a group: placeholders while it loads, an error with a retry
 * button, a note that it is empty, or nothing. The order of the checks matters, as the first that
 * fits wins.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { Text } from '@/ui/text/Text';
import { PaintChipSkeletons } from './PaintChipSkeletons';
import type { PaintBrowseGroupState } from './PaintGroupLoader';

interface PaintGroupStatusProps {
  state?: PaintBrowseGroupState;
  chipWidth: number;
  /** An empty page may be followed by others. */
  isEmptyAtEndOnly?: boolean;
  onRetry: () => void;
}

/** What there is to say of a group besides its products. */
export function PaintGroupStatus({ state, chipWidth, isEmptyAtEndOnly, onRetry }: PaintGroupStatusProps) {
  // A group without a state has not been requested yet and is treated as loading.
  if (!state || state.loading) return <PaintChipSkeletons chipWidth={chipWidth} />;
  // Checked before the results, so a group that already shows products still offers a retry when
  // its next page fails.
  if (state.error) {
    return (
      <View style={styles.line}>
        <Text primary medium>
          {strings.paint_browse.load_error}
        </Text>
        <PlainButton onPress={onRetry}>{strings.paint_browse.retry}</PlainButton>
      </View>
    );
  }
  // With isEmptyAtEndOnly, a group without results stays silent while hasMore is true; without it,
  // one empty page is enough for the note.
  if (state.results.length > 0 || (isEmptyAtEndOnly && state.hasMore)) return null;
  return (
    <View style={styles.line}>
      <Text primary medium>
        {strings.paint_browse.empty}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
  },
});

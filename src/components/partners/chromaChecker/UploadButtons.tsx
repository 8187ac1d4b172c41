/*
 * Offers to upload or discard the reading that is held, and leaves both actions to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { FloatingButton } from '@/ui/buttons/FloatingButton';

interface UploadButtonsProps {
  handleUpload: () => void;
  handleClear: () => void;
  loading: boolean;
}

/**
 * The delete button is gone while an upload runs, so the reading can't be discarded midway. The
 * upload button then fills the whole row.
 */
export const UploadButtons = ({ handleUpload, handleClear, loading }: UploadButtonsProps) => (
  <View style={styles.row}>
    {!loading && (
      <FloatingButton
        variant="icon"
        secondary
        icon="trash"
        label={strings.buttons.delete}
        onPress={handleClear}
      />
    )}
    <FloatingButton
      icon="upload"
      label="Upload"
      loading={loading}
      onPress={handleUpload}
      style={styles.wide}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: scale(10) },
  wide: { flex: 1 },
});

/*
 * Shows one tolerance with its warn and fail values side by side. When it can be edited, a press
 * opens it and a swipe offers to delete it; both hand the entry to the caller, who does the work.
 * Read-only, the same row stands there without either.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { innerFocusMark } from '../../kit/innerFocusMark';
import { SwipeToDeleteRow } from '../../kit/SwipeToDeleteRow';
import { ToleranceLabelBlock } from '../../kit/ToleranceLabelBlock';
import { failTextColor } from '../../results/resultLook';

interface ToleranceEntryRowProps {
  entry: ToleranceEntry;
  /**
   * Disables the press, hides the arrow and leaves out the swipe.
   */
  readOnly: boolean;
  onEdit: (entry: ToleranceEntry) => void;
  onDelete: (entry: ToleranceEntry) => void;
}

/** One limit of a part. */
export function ToleranceEntryRow({ entry, readOnly, onEdit, onDelete }: ToleranceEntryRowProps) {
  const { navigation, primary } = themeProvider.colors;
  const { tolerance_warn_label, tolerance_fail_label } = strings.quality_control;
  // Built once and then placed bare or inside the swipe row, so that both cases look the same.
  const row = (
    <TouchableOpacity
      role={readOnly ? undefined : 'button'}
      disabled={readOnly}
      onPress={() => onEdit(entry)}
      style={[styles.row, { backgroundColor: navigation.background }]}
    >
      <ToleranceLabelBlock entry={entry} />
      <Limit label={tolerance_warn_label} value={entry.warn} color={brantixColorDefs.yellow} />
      <Limit label={tolerance_fail_label} value={entry.fail} color={failTextColor} />
      {!readOnly && <FontAwesome name="angle-right" size={scale(20)} color={primary.contentSubtle} />}
    </TouchableOpacity>
  );
  // The frame, not the row, has the margin and the round corners, so that what appears behind a
  // swiped row is cut to the same shape.
  return (
    <View style={styles.frame}>
      {readOnly ? row : <SwipeToDeleteRow handleDelete={() => onDelete(entry)}>{row}</SwipeToDeleteRow>}
    </View>
  );
}

/**
 * The number is neither rounded nor padded: 1.50 shows as 1.5, and 2 as 2.
 */
const Limit = ({ label, value, color }: { label: string; value: number; color: string }) => (
  <View style={styles.limit}>
    <Text textSize={themeProvider.textSizes.small} color={themeProvider.colors.primary.contentSubtle}>
      {label}
    </Text>
    <Text large bold color={color}>
      {String(value)}
    </Text>
  </View>
);

/**
 * The frame hides what reaches beyond it, so the row draws its focus mark inside its edge. The
 * least width of a limit keeps short numbers in line from row to row: 1 and 2.5 take up the same
 * space.
 */
const styles = StyleSheet.create({
  frame: { marginVertical: verticalScale(3), borderRadius: 8, overflow: 'hidden' },
  row: {
    ...innerFocusMark,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: 52,
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(6),
  },
  limit: { alignItems: 'center', minWidth: scale(36) },
});

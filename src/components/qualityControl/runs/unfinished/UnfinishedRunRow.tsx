/*
 * Shows one unfinished run as a row: its number, what is still missing, when it was last changed,
 * and the owner if that is someone else. Pressing the texts opens the run. If the caller passes a
 * way to complete it, a button for that takes the place of the arrow.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/i18n/strings';
import { partNames } from '@/qc/records/partNames';
import { shortFormatDate } from '@/qc/records/shortFormatDate';
import type { UnfinishedRun } from '@/qc/sharing/unfinishedRuns';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';

interface UnfinishedRunRowProps {
  info: UnfinishedRun;
  /**
   * All parts of the job, not only the missing ones, as names are matched to parts by index.
   */
  jobSteps: readonly { uuid: string; name: string }[];
  isReady: boolean;
  onPress: () => void;
  /** For the user's own complete runs. */
  onComplete?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function UnfinishedRunRow(props: UnfinishedRunRowProps) {
  const { info, jobSteps, isReady, onPress, onComplete, style } = props;
  const { run, runSteps, missingJobStepUUIDs } = info;
  const { all_parts_scanned, missing_parts_label, last_scan_at, complete_run } = strings.quality_control;
  // The names are made from the whole list and filtered afterwards, so that name and part share an
  // index. If only the second of three parts is missing, index 1 alone passes.
  const missing = partNames(jobSteps).filter((_, index) =>
    missingJobStepUUIDs.includes(jobSteps[index].uuid),
  );
  // The 0 covers a run without samples, where Math.max of nothing would be -Infinity. The line
  // with the date is then left out.
  const lastScanAt = Math.max(0, ...runSteps.map(({ locallyUpdatedAt }) => locallyUpdatedAt));
  // Conditions that don't hold leave false, and an owner may be undefined, so only strings are
  // kept. Each line is also its own key below and has to differ from the others.
  const lines = [
    isReady ? all_parts_scanned : missing_parts_label({ parts: missing.join(', ') }),
    lastScanAt > 0 && last_scan_at({ date: shortFormatDate(lastScanAt) }),
    !run.isOwnedByCurrentUser && run.owner,
  ].filter((line) => typeof line === 'string');
  const { contentSubtle } = themeProvider.colors.primary;
  // The button stands beside the pressable area, not inside it, so that completing a run doesn't
  // open it as well.
  return (
    <View style={[styles.row, style]}>
      <Pressable role="button" onPress={onPress} style={[styles.row, styles.run]}>
        <View style={styles.texts}>
          <Text primary bold medium>{`Run ${run.runNumber}`}</Text>
          {lines.map((line) => (
            <Text key={line} color={contentSubtle} textSize={themeProvider.textSizes.small}>
              {line}
            </Text>
          ))}
        </View>
        {!onComplete && <FontAwesome name="angle-right" size={scale(18)} color={contentSubtle} />}
      </Pressable>
      {onComplete && (
        <SolidButton onPress={onComplete} style={styles.button}>
          {complete_run}
        </SolidButton>
      )}
    </View>
  );
}

/**
 * Both the pressable area and its texts take the free width, which leaves the arrow or button at
 * the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  run: {
    flex: 1,
    gap: scale(10),
    minHeight: verticalScale(56),
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(10),
  },
  texts: { flex: 1, gap: verticalScale(3) },
  button: { minHeight: 44, marginRight: scale(12), paddingHorizontal: scale(16) },
});

/*
 * Draws a banner on the unfinished runs of a job, or nothing when there are none. The runs are
 * split into those ready to complete and those with missing scans, and their total decides what
 * the banner offers. A single run can be resumed directly and, if it is the user's own, discarded
 * after a question; several runs get a summary and one button that leads to their list.
 */
import { StyleSheet, View } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';
import type { RunStepOutline } from '@/qc/records/outlines';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { partitionUnfinishedJobRuns } from '@/qc/sharing/unfinishedRuns';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';

interface InProgressRunsProps {
  jobRuns: readonly QCJobRun[];
  jobRunSteps: readonly RunStepOutline[];
  jobSteps: readonly { uuid: string }[];
  onResume: (run: QCJobRun) => void;
  /**
   * Called only once the alert is confirmed, and only for an own run that is the sole one left
   * open.
   */
  onDiscard: (run: QCJobRun) => void;
  onManage: () => void;
}

/** Says that runs were left open, and leads back into them. */
export function InProgressRuns({ onResume, onDiscard, onManage, ...job }: InProgressRunsProps) {
  // The rest of the props, here called job, holds just the three lists of runs, samples and parts.
  const { ready, missingScans } = partitionUnfinishedJobRuns(job);
  const count = ready.length + missingScans.length;
  if (count === 0) return null;

  const { quality_control: texts, buttons } = strings;
  // Safe to take apart only after the return above, as an empty list has no first entry. The
  // buttons use this run only when it is the sole one.
  const [{ run }] = [...ready, ...missingScans];
  const askToDiscard = () =>
    AlertManager.showAlert(texts.discard_run, texts.discard_run_confirm_body, [
      { text: buttons.cancel, style: 'cancel' },
      { text: texts.discard_run, style: 'destructive', onPress: () => onDiscard(run) },
    ]);
  // A group without runs gives false and is filtered out below. With 2 ready and 1 missing scans
  // the count is 3 and both phrases show, joined by a dot; with 2 ready and none missing only the
  // first does.
  const summary = [
    ready.length > 0 && texts.ready_to_complete_count({ count: ready.length }),
    missingScans.length > 0 && texts.missing_scans_count({ count: missingScans.length }),
  ];
  // The empty View in place of the discard button keeps two children in the row, so that
  // space-between still holds the other button at the right edge.
  return (
    <View style={[styles.banner, { backgroundColor: themeProvider.colors.navigation.background }]}>
      <Text primary bold medium>
        {count === 1 ? texts.job_run_in_progress : texts.job_runs_in_progress({ count })}
      </Text>
      {count > 1 && (
        <Text medium color={themeProvider.colors.primary.contentSubtle}>
          {summary.filter(Boolean).join(' · ')}
        </Text>
      )}
      <View style={styles.buttons}>
        {count === 1 && run.isOwnedByCurrentUser ? (
          <PlainButton
            size={themeProvider.textSizes.medium}
            onPress={askToDiscard}
            style={[styles.button, styles.discard]}
          >
            {texts.discard_run}
          </PlainButton>
        ) : (
          <View />
        )}
        <SolidButton onPress={() => (count === 1 ? onResume(run) : onManage())} style={styles.button}>
          {count === 1 ? texts.resume_run : texts.manage_runs}
        </SolidButton>
      </View>
    </View>
  );
}

/**
 * The discard style comes after the button style in the array, so its padding of 0 wins over the
 * common one.
 */
const styles = StyleSheet.create({
  banner: {
    gap: verticalScale(4),
    marginVertical: verticalScale(8),
    paddingHorizontal: scale(14),
    paddingVertical: verticalScale(10),
    borderRadius: 8,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { minHeight: 44, paddingHorizontal: scale(20) },
  // In line with the text above it.
  discard: { paddingHorizontal: 0 },
});

/*
 * Shows the completed runs of a job as a list whose rows open a run or one of its parts, and lets
 * a run be shared or deleted. Opening and discarding are left to the callbacks of the parent,
 * while sharing is done here. The rows live on the step outlines that came with the job's
 * analysis. A press on share reads the parts and scans of that one run from the store and keeps
 * them as state, which mounts the menu below the list.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';
import { groupBy } from '@/lib/groupBy';
import { completedRuns } from '@/qc/analysis/completedRuns';
import type { JobAnalysis } from '@/qc/analysis/JobAnalysis';
import type { MeasuredRun } from '@/qc/exports/MeasuredRun';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { jobStepsWithStandards } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { groupedRowStyle } from '../../kit/groupedRowStyle';
import { SwipeToDeleteRow } from '../../kit/SwipeToDeleteRow';
import { inTabScrollView } from '../../kit/TabScrollView';
import { OpenedRunMenu } from '../RunMenu';
import { QCJobRunRow } from './QCJobRunRow';

export interface RunCallbacks {
  onViewRun(run: QCJobRun): void;
  onViewRunPart(run: QCJobRun, partUUID: string): void;
  onDiscardRun(run: QCJobRun): void;
}

const Rule = () => <View style={[styles.rule, { backgroundColor: themeProvider.colors.primary.border }]} />;

const NoRuns = () => (
  <View style={[styles.empty, { backgroundColor: themeProvider.colors.navigation.background }]}>
    <Text center medium color={themeProvider.colors.primary.contentSubtle}>
      {strings.quality_control.summary_no_completed_runs}
    </Text>
  </View>
);

/** The finished runs of a job, the newest first. */
export function HistoryTab({
  job,
  jobRuns,
  jobRunSteps,
  jobSteps,
  ...callbacks
}: JobAnalysis & RunCallbacks) {
  const { onViewRun, onViewRunPart, onDiscardRun } = callbacks;
  const runs = completedRuns(jobRuns);
  // Grouped once for the whole list, so that a row needn't search the steps of the other runs. A
  // run without steps has no entry, hence the empty array in the row.
  const runStepsOf = groupBy(jobRunSteps, ({ jobRunUUID }) => jobRunUUID);
  const { exported, exportRun } = useExportedRun(job);

  // Cancel has no handler, so the run is discarded only by the second button.
  const askToDelete = (run: QCJobRun) =>
    AlertManager.showAlert('Confirm Deletion', 'Are you sure you want to delete this job run?', [
      { text: strings.buttons.cancel, style: 'cancel' },
      { text: strings.buttons.delete, style: 'destructive', onPress: () => onDiscardRun(run) },
    ]);

  return (
    <>
      <FlatList
        data={runs}
        keyExtractor={({ uuid }) => uuid}
        renderScrollComponent={inTabScrollView}
        initialNumToRender={6}
        windowSize={5}
        ItemSeparatorComponent={Rule}
        ListEmptyComponent={NoRuns}
        renderItem={({ item: run, index }) => {
          const row = (
            <QCJobRunRow
              jobRun={run}
              jobRunSteps={runStepsOf.get(run.uuid) ?? []}
              jobSteps={jobSteps}
              onPress={() => onViewRun(run)}
              onPartPress={(partUUID) => onViewRunPart(run, partUUID)}
              onExport={() => void exportRun(run)}
              style={groupedRowStyle(index, runs.length)}
            />
          );
          // Swiping to delete is offered for the user's own runs. Those of others get the same row
          // without the wrapper.
          return run.isOwnedByCurrentUser ? (
            <SwipeToDeleteRow handleDelete={() => askToDelete(run)}>{row}</SwipeToDeleteRow>
          ) : (
            row
          );
        }}
      />
      {exported && <OpenedRunMenu key={exported.press} {...exported.measured} />}
    </>
  );
}

/** The run whose menu is wanted, with its scans. They are read then, as those of all runs are too many. */
function useExportedRun(job: JobAnalysis['job']) {
  // The press is kept beside the data because it is the key of the menu. Sharing the same run
  // twice gives the keys 1 and 2, so the menu mounts anew the second time.
  const [exported, setExported] = useState<{ press: number; measured: MeasuredRun }>();
  // A ref, as a read that is still waiting must see the latest count when it resumes, and counting
  // needs no render.
  const presses = useRef(0);
  const navigation = useNavigation();

  async function exportRun(run: QCJobRun) {
    const press = ++presses.current;
    const { qcStore } = QCData;
    const [parts, runSteps] = await Promise.all([
      qcStore.fetchJobSteps({ jobUUID: job.uuid }),
      qcStore.fetchJobRunSteps({ jobRunUUID: run.uuid }),
    ]);
    // If run A is pressed and then run B, A resumes with press 1 while the count is 2, and is
    // dropped. So is a read that ends after the user has gone to another screen.
    if (press === presses.current && navigation.isFocused())
      setExported({ press, measured: { job, run, parts: jobStepsWithStandards(parts), runSteps } });
  }
  return { exported, exportRun };
}

const styles = StyleSheet.create({
  rule: { height: 1 },
  empty: { borderRadius: 8, padding: verticalScale(24) },
});

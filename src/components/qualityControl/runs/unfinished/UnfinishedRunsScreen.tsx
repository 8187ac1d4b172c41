/*
 * Lists the unfinished runs of a job in two sections, complete ones and those with missing scans,
 * and leaves out a section without runs. Opening a run leads to its page, while completing and
 * discarding go through useTidyRuns, which is given the reload of this page's job. Colleagues'
 * runs are listed and can be opened, but only own runs can be completed or discarded here. A
 * section offers its action for all when that would concern more than one run.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { partitionUnfinishedJobRuns, type UnfinishedRun } from '@/qc/sharing/unfinishedRuns';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { Text } from '@/ui/text/Text';
import { useColleaguesRuns } from '../../jobs/published/useColleaguesRuns';
import { usePublishedJob } from '../../jobs/published/usePublishedJob';
import { useJob } from '../../jobs/useJob';
import { useSyncAtFocus } from '../../jobs/useSyncAtFocus';
import { groupedRowStyle } from '../../kit/groupedRowStyle';
import { Loader } from '../../kit/Loader';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { PageContainer, QCSectionListPage } from '../../kit/QCSectionListPage';
import { SwipeToDeleteRow } from '../../kit/SwipeToDeleteRow';
import { UnfinishedRunRow } from './UnfinishedRunRow';
import { useTidyRuns } from './useTidyRuns';

const isOwn = ({ run }: UnfinishedRun) => run.isOwnedByCurrentUser;

/** Runs that were left open: complete ones to finish, the others to go on with or to discard. */
export function UnfinishedRunsScreen({ route }: StaticScreenProps<RouteParams['UnfinishedRuns']>) {
  const { jobUUID } = route.params;
  const navigation = useNavigation();
  const { data: job, reload } = usePublishedJob(jobUUID);
  // Like the other hooks it stands above the early return for the loader, since React needs the
  // same hooks in the same order on each draw.
  useColleaguesRuns(useJob(jobUUID).data);
  useSyncAtFocus();
  const { completeRuns, confirmCompleteAll, confirmDiscardAllMissing, confirmDiscard } = useTidyRuns(reload);
  if (!job) return <Loader text="Loading Job" />;

  const { quality_control: texts } = strings;
  const { ready, missingScans } = partitionUnfinishedJobRuns(job);
  // The title counts all runs of a section, but the action gets only the concerned ones. With 3
  // runs missing scans, of which 2 are own and 1 of those was finished before, the title says 3
  // while just 1 is concerned, so no action shows.
  const sections = [
    {
      title: texts.ready_to_complete_section,
      data: ready,
      isReady: true,
      action: texts.complete_all_runs,
      concerned: ready.filter(isOwn),
      confirm: confirmCompleteAll,
    },
    {
      title: texts.missing_scans_section,
      data: missingScans,
      isReady: false,
      action: texts.discard_all_missing_scans,
      // A run that was finished once is open again by accident.
      concerned: missingScans.filter((entry) => isOwn(entry) && !entry.run.wasFinished),
      confirm: confirmDiscardAllMissing,
    },
  ].filter(({ data }) => data.length > 0);
  // Also reached while the page is open, once the last run has been completed or discarded and the
  // job is read again.
  if (sections.length === 0) {
    return (
      <PageContainer style={styles.empty}>
        <Text center large color={themeProvider.colors.primary.contentSubtle}>
          {texts.unfinished_runs_empty}
        </Text>
      </PageContainer>
    );
  }

  // Opens the run at the first part that lacks scans. If none does, the uuid is undefined and the
  // choice is left to the page of the run.
  function open({ run, missingJobStepUUIDs }: UnfinishedRun) {
    const [initialJobStepUUID] = missingJobStepUUIDs;
    navigation.navigate('JobRun', { jobUUID, jobRunUUID: run.uuid, initialJobStepUUID });
  }
  return (
    <QCSectionListPage
      sections={sections}
      keyExtractor={({ run }) => run.uuid}
      renderSectionHeader={({ section: { title, data, action, concerned, confirm } }) => (
        <View style={styles.header}>
          <QCSectionHeader title={`${title} (${data.length})`} textTransform="none" style={styles.title} />
          {concerned.length > 1 && (
            <PlainButton
              size={themeProvider.textSizes.medium}
              textStyle={{ color: themeProvider.colors.primaryButton.background }}
              onPress={() => confirm(concerned)}
              style={styles.action}
            >
              {action}
            </PlainButton>
          )}
        </View>
      )}
      renderItem={({ item, index, section: { data, isReady } }) => {
        // A colleague's complete run gets no button, so its row shows the arrow and can only be
        // opened.
        const row = (
          <UnfinishedRunRow
            info={item}
            jobSteps={job.jobSteps}
            isReady={isReady}
            onPress={() => open(item)}
            onComplete={isReady && isOwn(item) ? () => void completeRuns([item]) : undefined}
            style={groupedRowStyle(index, data.length)}
          />
        );
        // A colleague's run can't be swiped away. An own run can, even one that was finished
        // before, which discarding all would spare.
        if (!isOwn(item)) return row;
        return <SwipeToDeleteRow handleDelete={() => confirmDiscard(item)}>{row}</SwipeToDeleteRow>;
      }}
    />
  );
}

/**
 * The title takes the free width and so pushes the action to the right edge.
 */
const styles = StyleSheet.create({
  empty: { justifyContent: 'center' },
  header: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  title: { flex: 1 },
  action: { minHeight: 44, paddingHorizontal: 0 },
});

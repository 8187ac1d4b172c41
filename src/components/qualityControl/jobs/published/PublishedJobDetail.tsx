/*
 * Draws the page of a job whose parts can only be looked at. The job and its measured data come
 * from two separate reads, and a loader stands in until both are there. From then on the page
 * hands the data to the list of open runs and to the analysis tabs, whose callbacks come back here
 * to navigate or to discard a run. A discard writes to the store first and then reads the page's
 * data anew. Routes carry just ids and a title, so the job or the chart data is put aside for the
 * next page right before the move.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import type { RouteParams } from '@/navigation/RouteParams';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { QCData } from '@/qc/store/QCData';
import { scale, verticalScale } from '@/theme/scaling';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { AnalysisTabs } from '../../analysis/AnalysisTabs';
import { setPendingChartData } from '../../analysis/chartData/pendingChartData';
import { BottomButton, BottomButtons } from '../../kit/BottomButtons';
import { Loader } from '../../kit/Loader';
import { PageContainer } from '../../kit/QCSectionListPage';
import { ScrollingHead } from '../../kit/ScrollingHead';
import { setQCJob } from '../../recordHandoff';
import { InProgressRuns } from '../../runs/start/InProgressRuns';
import { useStartRun } from '../../runs/start/useStartRun';
import { useAcceptJobShareEffect } from '../../team/useAcceptJobShareEffect';
import { JobMenu } from '../actions/JobMenu';
import { JobDetailHeader } from '../detail/JobDetailHeader';
import { useJob } from '../useJob';
import { useSyncAtFocus } from '../useSyncAtFocus';
import { useColleaguesRuns } from './useColleaguesRuns';
import { usePublishedJob } from './usePublishedJob';

/** The home of a job once its parts are fixed: its open runs, its results, and the way into a new run. */
export function PublishedJobDetail({ route }: StaticScreenProps<RouteParams['PublishedJobDetail']>) {
  const { jobUUID } = route.params;
  const navigation = useNavigation();
  const { data: job } = useJob(jobUUID);
  const { data, reload } = usePublishedJob(jobUUID);
  const { addJobRun, resumeJobRun } = useStartRun(jobUUID);
  useAcceptJobShareEffect(job);
  // The job is undefined until it has loaded, and following starts once it is there and the page
  // has focus. The effect inside depends on that yes or no alone, so a job read anew doesn't start
  // it over.
  useColleaguesRuns(job);
  // A run that an undo has opened again may be whole by now, and nothing tells of single scans.
  useSyncAtFocus(data?.jobRuns.some((run) => run.isArriving || run.wasFinished !== run.isFinished));
  const headerHeight = useHeaderOverPage();
  // All hooks stand above this return, since React needs the same hooks in the same order at each
  // render. A hook added further down would be skipped while the page loads.
  if (!job || !data) return <Loader text="Loading Job" />;

  async function discard(run: QCJobRun) {
    // The reload below runs after a refusal too, so the lists show what the store really holds.
    if (!(await QCData.qcStore.discardJobRuns([run]))) Alerts.GeneralError.show();
    await reload();
  }
  // The header answers with an index into data.jobSteps, the list it was given, which has only
  // parts with a colour standard. Of parts A, B and C where B has no standard, index 1 is C, so
  // the header and the lookup must go on using the same list.
  const openPart = ({ uuid: jobStepUUID }: { uuid: string }) =>
    navigation.navigate('JobStepEditor', { jobUUID, jobStepUUID, readOnly: true });
  // Does more than build ids: it also leaves the job in the handoff. Call it at the press, as the
  // callbacks below do, and not while rendering.
  const idsOf = (run: QCJobRun) => {
    setQCJob(job);
    return { jobUUID, jobRunUUID: run.uuid };
  };
  return (
    <PageContainer style={[styles.page, { paddingTop: headerHeight }]}>
      <BottomButtons>
        <BottomButton onPress={() => void addJobRun()}>Add Job Run</BottomButton>
      </BottomButtons>
      <ScrollingHead
        head={
          <View style={styles.head}>
            <JobDetailHeader
              disabled
              job={job}
              parts={data.jobSteps}
              onIndexSelected={(index) => openPart(data.jobSteps[index])}
            />
            <InProgressRuns
              {...data}
              onResume={resumeJobRun}
              onDiscard={(run) => void discard(run)}
              onManage={() => navigation.navigate('UnfinishedRuns', { jobUUID })}
            />
          </View>
        }
      >
        <AnalysisTabs
          job={job}
          {...data}
          onViewRun={(run) => navigation.navigate('PerRunDetail', idsOf(run))}
          onViewRunPart={(run, initialJobStepUUID) =>
            navigation.navigate('JobRun', { ...idsOf(run), initialJobStepUUID })
          }
          onDiscardRun={(run) => void discard(run)}
          onViewPart={openPart}
          onViewChartData={(page) => {
            // Put aside before the move, so that the data is there when the chart page first
            // renders; the params bring it just the title.
            setPendingChartData(page);
            navigation.navigate('ChartData', { title: page.title });
          }}
        />
      </ScrollingHead>
      <JobMenu job={job} />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  // The tabs have their own margins.
  page: { paddingHorizontal: 0 },
  head: { paddingHorizontal: scale(18), paddingVertical: verticalScale(8), pointerEvents: 'box-none' },
});

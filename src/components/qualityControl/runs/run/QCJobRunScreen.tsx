import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { standardBatchForStep } from '@/qc/instruments/jobInstrument';
import { partNames } from '@/qc/records/partNames';
import { QCJobRunStatus } from '@/qc/records/QCJobRun';
import { QCData } from '@/qc/store/QCData';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';
import { RunMenu } from '../../analysis/RunMenu';
import { standardHex } from '../../jobs/detail/standardHex';
import { BottomButton, BottomButtons } from '../../kit/BottomButtons';
import { Loader } from '../../kit/Loader';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { PageContainer } from '../../kit/QCSectionListPage';
import { JobStepDetailHeader } from '../../readout/JobStepDetailHeader';
import { QCJobRunMiniMap } from '../../results/QCJobRunMiniMap';
import { useCmykProfilesReady } from '../../results/useCmykProfilesReady';
import { useRunStepStats } from '../../results/useRunStepStats';
import { IButtonBar } from '../../scanning/IButtonBar';
import { ScanInterface } from '../../scanning/ScanInterface';
import { RunCharts } from './RunCharts';
import { RunNotes } from './RunNotes';
import { QCJobStepToleranceLimits, RunStepResultView } from './RunStepResultView';
import { resultOf } from './resultOf';
import { useColleaguesScans } from './useColleaguesScans';
import { useLeavingEmptyRun } from './useLeavingEmptyRun';
import { type RunData, useRun } from './useRun';
import { useSamples } from './useSamples';

/** Where the samples of a run are measured, part by part. A finished run shows here, too. */
export function QCJobRunScreen({ route: { params } }: StaticScreenProps<RouteParams['JobRun']>) {
  const navigation = useNavigation();
  const { data, setData, reload } = useRun(params);
  useLeavingEmptyRun(params.jobUUID, params.jobRunUUID);
  if (!data) return <Loader text="Loading Job" />;
  if (data.parts.length === 0)
    return (
      <PageContainer style={styles.unavailable}>
        <Text primary center large>
          {
            "This job's parts or color standards are not available on this device yet. Let the job finish syncing, then try again."
          }
        </Text>
        <SolidButton onPress={() => navigation.goBack()}>{'Back'}</SolidButton>
      </PageContainer>
    );
  return <Run data={data} show={setData} reload={reload} firstPart={params.initialJobStepUUID} />;
}

interface RunProps {
  data: RunData;
  show: (data: RunData) => void;
  reload: () => Promise<void>;
  firstPart?: string;
}

function Run({ data, show, reload, firstPart }: RunProps) {
  const navigation = useNavigation();
  const { job, run, parts } = data;
  const [activeUUID, setActiveUUID] = useState(firstPart);
  const active = parts.find(({ part }) => part.uuid === activeUUID) ?? parts[0];
  const { part, runStep } = active;
  const names = partNames(parts.map((measured) => measured.part));
  useColleaguesScans(data);
  const samples = useSamples({ data, active, show, reload });
  const readyProfiles = useCmykProfilesReady(parts.map((measured) => measured.part));
  const stats = useRunStepStats(data, readyProfiles);

  const isComplete = run.status === QCJobRunStatus.Complete;
  const hasAllScans = runStep?.hasAllScans ?? false;
  const jobHasAllScans = parts.every((measured) => measured.runStep?.hasAllScans);
  const next = parts.find((measured) => measured.runStep && !measured.runStep.hasAllScans);
  const settings = runStep?.settings ?? part.settings;
  const { illuminant, observer } = part.settings;

  useLayoutEffect(() => {
    navigation.setParams({ forceShowMenu: jobHasAllScans });
  }, [navigation, jobHasAllScans]);

  const { oneAtATime } = useOneAtATime();
  const finish = () =>
    oneAtATime(async () => {
      if (!(await QCData.qcStore.setJobRunCompleted(run.uuid, Date.now()))) return Alerts.GeneralError.show();
      navigation.goBack();
    });

  return (
    <PageContainer>
      <AppScrollView contentContainerStyle={styles.content} stickyHeaderIndices={scansStayOnTop}>
        <View>
          <QCSectionHeader title={strings.color_sensor.standard} />
          <JobStepDetailHeader
            part={part}
            partName={names[parts.indexOf(active)]}
            measurementMode={job.measurementMode}
            jobSettings={job.settings}
          />
          {parts.length > 1 && (
            <QCJobRunMiniMap
              parts={parts.map((measured) => ({
                uuid: measured.part.uuid,
                name: measured.part.name,
                hex: standardHex(measured.part, job),
                result: resultOf(measured.runStep, stats),
              }))}
              activeUUID={part.uuid}
              onPress={setActiveUUID}
            />
          )}
          {hasAllScans && <QCSectionHeader title="Result" />}
          {hasAllScans && runStep && (
            <RunStepResultView key={runStep.uuid} stats={stats.get(runStep.uuid)} settings={settings} />
          )}
          {!hasAllScans && settings.tolerances.length > 0 && (
            <>
              <QCSectionHeader title={strings.quality_control.tolerances_section} />
              <QCJobStepToleranceLimits settings={settings} />
            </>
          )}
          {runStep && <QCSectionHeader title={strings.quality_control.sample_scans_section} />}
        </View>
        {runStep && (
          <View style={{ backgroundColor: themeProvider.colors.primary.background }}>
            <ScanInterface
              scans={samples.slots}
              selectedScanIndex={samples.chosenIndex}
              onScanPress={samples.choose}
              handleUndo={samples.undo}
              disableScanning={isComplete}
              showEmptyNextScan={false}
              illuminant={illuminant}
              observer={observer}
              batch={standardBatchForStep(part, job)}
              jobSettings={job.settings}
            />
          </View>
        )}
        {runStep && (
          <>
            <RunCharts job={job} part={part} runStep={runStep} selectedScanIndex={samples.chosenIndex} />
            <QCSectionHeader title="Job Run notes" textTransform="none" />
            <RunNotes key={runStep.uuid} runStep={runStep} isEditable={run.isOwnedByCurrentUser} />
          </>
        )}
      </AppScrollView>
      <BottomButtons>
        {!isComplete && runStep && !hasAllScans && (
          <IButtonBar
            hideContinue
            disableCooldown
            mode="scan-sample"
            scans={samples.slots}
            onScanStarted={samples.onScanStarted}
            onScanComplete={samples.add}
          />
        )}
        {!isComplete && hasAllScans && next && (
          <BottomButton onPress={() => setActiveUUID(next.part.uuid)}>Next Step</BottomButton>
        )}
        {!isComplete && jobHasAllScans && <BottomButton onPress={() => void finish()}>Finished</BottomButton>}
      </BottomButtons>
      {jobHasAllScans && (
        <RunMenu
          job={job}
          run={run}
          parts={parts.map((measured) => measured.part)}
          runSteps={parts.flatMap((measured) => measured.runStep ?? [])}
        />
      )}
    </PageContainer>
  );
}

/** The charts below pass under them: pressing a scan marks it there. */
const scansStayOnTop = [1];

const styles = StyleSheet.create({
  content: { paddingBottom: verticalScale(256) },
  unavailable: { justifyContent: 'center', gap: verticalScale(20), paddingHorizontal: scale(30) },
});

/*
 * Loads a run and lets its parts be measured one at a time, or shows what was measured. The page
 * keeps the uuid of the active part, and the head, scans, charts, notes and buttons all draw from
 * that part and the same loaded data, so they switch together. Changes of samples go through
 * `useSamples`, which gets the setter and the reload of that data. The results are worked out from
 * the data after it has changed and are handed to the head.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { standardBatchForStep } from '@/qc/instruments/jobInstrument';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { DoubleTapShield } from '@/ui/DoubleTapShield';
import { usePageTop } from '@/ui/header/usePageTop';
import { Text } from '@/ui/text/Text';
import { RunMenu } from '../../analysis/RunMenu';
import { Loader } from '../../kit/Loader';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { PageContainer } from '../../kit/QCSectionListPage';
import { useCmykProfilesReady } from '../../results/useCmykProfilesReady';
import { useRunStepStats } from '../../results/useRunStepStats';
import { ScanInterface } from '../../scanning/ScanInterface';
import { RunButtons } from './RunButtons';
import { RunCharts } from './RunCharts';
import { RunHead } from './RunHead';
import { type NotesHandle, RunNotes } from './RunNotes';
import { useColleaguesScans } from './useColleaguesScans';
import { useLeavingEmptyRun } from './useLeavingEmptyRun';
import { isMeasured, type RunData, useRun } from './useRun';
import { useSamples } from './useSamples';

/** Where the samples of a run are measured, part by part. A finished run shows here, too. */
export function QCJobRunScreen({ route: { params } }: StaticScreenProps<RouteParams['JobRun']>) {
  // These hooks have to stand before the early returns: React needs the same hooks in the same
  // order at each render, also while the data is still missing.
  const navigation = useNavigation();
  const { data, setData, reload } = useRun(params);
  useLeavingEmptyRun(params.jobUUID, params.jobRunUUID);
  if (!data) return <Loader text="Loading Job" />;
  // `Run` takes `parts[0]` when it finds no other active part, so an empty list must end here;
  // reading `part` from `undefined` would throw there.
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
  // A component of its own, so that its many hooks first run when there is data with at least one
  // part.
  return <Run data={data} show={setData} reload={reload} firstPart={params.initialJobStepUUID} />;
}

interface RunProps {
  data: RunData;
  show: ReturnType<typeof useRun>['setData'];
  reload: () => Promise<void>;
  firstPart?: string;
}

function Run({ data, show, reload, firstPart }: RunProps) {
  const navigation = useNavigation();
  const page = useRef<ScrollViewInstance>(null);
  // Lets the button "Finished" store what is still being typed. It is null while the active part
  // has no run step, as there is no notes field then.
  const notes = useRef<NotesHandle>(null);
  const top = usePageTop();
  const { job, run, parts } = data;
  // The uuid is kept and not the part itself, because `data` gets replaced and a kept part would
  // be out of date. The param only sets the start: a later change of it doesn't switch the part.
  const [activeUUID, setActiveUUID] = useState(firstPart);
  // With the parts A, B and C, the uuid of B makes B active; no uuid, or one that none of them
  // has, makes it A.
  const active = parts.find(({ part }) => part.uuid === activeUUID) ?? parts[0];
  // A part may have no run step. The head still shows it then, but scans, charts and notes are
  // left out.
  const { part, runStep } = active;
  useColleaguesScans(data);
  const samples = useSamples({ data, active, show, reload });
  const { height: windowHeight } = useAppDims();
  // The number of slots that proved too high to stay on top. A number and not a flag, so that a
  // part with another number of slots gets its own try, while one with the same number scrolls
  // along from the start.
  const [tooMany, setTooMany] = useState<number>();
  // The new array at each render starts nothing again: the hook joins the profile ids to one
  // string and depends on that.
  const readyProfiles = useCmykProfilesReady(parts.map((measured) => measured.part));
  const stats = useRunStepStats(data, readyProfiles);

  const hasAllScans = parts.every(isMeasured);
  // Set before the screen is painted, and in both directions: when a part is no longer fully
  // measured, the param goes back to false. `setParams` merges, so the uuids and the title stay.
  useLayoutEffect(() => {
    navigation.setParams({ forceShowMenu: hasAllScans });
  }, [navigation, hasAllScans]);

  // Called from the map in the head and from the button for the next part. Setting the uuid is
  // enough, since all that shows the part is derived from `active` in the next render.
  function goTo(partUUID: string) {
    setActiveUUID(partUUID);
    // There stands what to measure now.
    page.current?.scrollTo({ y: top, animated: false });
  }
  // The scans must remain the second child of the scroll view, because the sticky index 1 counts
  // its children. That is why the head and the title below it share one `View`.
  return (
    <PageContainer>
      <AppScrollView
        ref={page}
        contentContainerStyle={styles.content}
        stickyHeaderIndices={samples.slots.length === tooMany ? undefined : scansStayOnTop}
      >
        <View>
          <RunHead data={data} active={active} stats={stats} onPartPress={goTo} />
          {runStep &&
            (runStep.hasAllScans ? (
              <View style={styles.belowResult} />
            ) : (
              <QCSectionHeader title={strings.quality_control.sample_scans_section} />
            ))}
        </View>
        {runStep && (
          <View
            onLayout={({ nativeEvent: { layout } }) => {
              // In a window 800 high the limit is 320: scans 350 high scroll along, those 300 high
              // stay. Reporting the same number again changes no state, so a new layout can't set
              // off an endless round of renders.
              if (layout.height > highestOnTop * windowHeight) setTooMany(samples.slots.length);
            }}
            style={{ backgroundColor: themeProvider.colors.primary.background }}
          >
            <ScanInterface
              scans={samples.slots}
              selectedScanIndex={samples.chosenIndex}
              onScanPress={samples.choose}
              handleUndo={samples.undo}
              disableScanning={run.wasFinished}
              showEmptyNextScan={false}
              standard={runStep.standard}
              illuminant={part.settings.illuminant}
              observer={part.settings.observer}
              batch={standardBatchForStep(part, job)}
              jobSettings={job.settings}
            />
          </View>
        )}
        {runStep && (
          <>
            <RunCharts job={job} part={part} runStep={runStep} selectedScanIndex={samples.chosenIndex} />
            <QCSectionHeader title="Job Run notes" textTransform="none" />
            <RunNotes
              key={runStep.uuid}
              ref={notes}
              runStep={runStep}
              isEditable={run.isOwnedByCurrentUser}
            />
          </>
        )}
      </AppScrollView>
      <RunButtons data={data} active={active} samples={samples} notes={notes} onNextPart={goTo} />
      {hasAllScans && (
        <RunMenu
          job={job}
          run={run}
          parts={parts.map((measured) => measured.part)}
          runSteps={parts.flatMap((measured) => measured.runStep ?? [])}
        />
      )}
      <DoubleTapShield shown={part.uuid} />
    </PageContainer>
  );
}

/** The charts below pass under them: pressing a scan marks it there. */
const scansStayOnTop = [1];
/** How much of the window's height they may take. Higher ones would cover charts and notes for good. */
const highestOnTop = 0.4;

const styles = StyleSheet.create({
  content: { paddingBottom: verticalScale(256) },
  belowResult: { height: verticalScale(12) },
  unavailable: { justifyContent: 'center', gap: verticalScale(20), paddingHorizontal: scale(30) },
});

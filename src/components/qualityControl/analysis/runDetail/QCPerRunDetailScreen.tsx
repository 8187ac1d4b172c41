/*
 * Shows the measured parts of one run below a selector for the job's other finished runs. The hook
 * reads the data and reads it again when another run is chosen, so the page changes its content
 * without navigating. Parts are matched with their run steps here, and each is judged when its row
 * renders. A press on a part opens it in the JobRun screen, and the menu gets the same data as the
 * page.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import type { RouteParams } from '@/navigation/RouteParams';
import { runDetailPart } from '@/qc/analysis/runDetailPart';
import { partNames } from '@/qc/records/partNames';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { inAppScrollView } from '@/ui/AppScrollView';
import { Text } from '@/ui/text/Text';
import { standardHex } from '../../jobs/detail/standardHex';
import { Loader } from '../../kit/Loader';
import { TAB_SCROLL_CONTENT } from '../../kit/TabScrollView';
import { setQCJob } from '../../recordHandoff';
import { useCmykProfilesReady } from '../../results/useCmykProfilesReady';
import { RunMenu } from '../RunMenu';
import { PartMatrix } from './PartMatrix';
import { partInWords } from './partInWords';
import { RunSelector } from './RunSelector';
import { useRunDetail } from './useRunDetail';

/** A finished run, scan by scan. */
export function QCPerRunDetailScreen({ route }: StaticScreenProps<RouteParams['PerRunDetail']>) {
  const { jobUUID, jobRunUUID } = route.params;
  const navigation = useNavigation();
  // The run of the route is just the first one shown. After a choice it differs from data.run, so
  // what follows has to go by run.uuid.
  const { data, choose } = useRunDetail(jobUUID, jobRunUUID);
  // Has to stand above the early return, as hooks must run in the same order on each render. Until
  // the data is there it gets undefined.
  const readyProfiles = useCmykProfilesReady(data?.parts);
  // Stays as long as the hook has no data, which includes a job or run that can't be found.
  if (!data) return <Loader text="Loading run" />;

  const { runs, ...measured } = data;
  const { job, run, parts, runSteps } = measured;
  // Named before the unmeasured ones are left out, so the index fits. If the second of three parts
  // has no scans, the third still gets names[2].
  const names = partNames(parts);
  const measuredParts = parts.flatMap((part, index) => {
    // Matched by uuid, as the run steps needn't have the order of the parts.
    const runStep = runSteps.find(({ jobStepUUID }) => jobStepUUID === part.uuid);
    // An empty array makes flatMap drop the part. That happens without a run step, and with one
    // whose slots are all empty.
    return runStep && runStep.filledSlots > 0 ? { part, name: names[index], runStep } : [];
  });
  function openPart({ uuid: initialJobStepUUID }: QCJobStep) {
    // Handed over before navigating, so that the next screen can find the job from its first
    // render.
    setQCJob(job);
    navigation.navigate('JobRun', { jobUUID, jobRunUUID: run.uuid, initialJobStepUUID });
  }
  return (
    <View style={[styles.page, { backgroundColor: themeProvider.colors.primary.background }]}>
      <FlatList
        data={measuredParts}
        keyExtractor={({ runStep }) => runStep.uuid}
        renderScrollComponent={inAppScrollView}
        contentContainerStyle={[TAB_SCROLL_CONTENT, styles.parts]}
        initialNumToRender={5}
        ListHeaderComponent={<RunSelector runs={runs} selectedUUID={run.uuid} onSelect={choose} />}
        renderItem={({ item: { part, name, runStep } }) => (
          // What lacked a profile is judged anew.
          <JudgedPart
            key={readyProfiles}
            job={job}
            part={part}
            name={name}
            runStep={runStep}
            onPress={() => openPart(part)}
          />
        )}
      />
      <RunMenu {...measured} />
    </View>
  );
}

interface JudgedPartProps {
  job: QCJob;
  part: QCJobStep;
  name: string;
  runStep: QCJobRunStep;
  onPress: () => void;
}

/**
 * Judging is done in the row rather than for the whole list beforehand, so parts that the list
 * hasn't rendered yet cost nothing. A changed key mounts the row anew and thereby judges it again.
 */
function JudgedPart({ job, part, name, runStep, onPress }: JudgedPartProps) {
  // Without a colour the swatch is drawn as an empty outlined square.
  const hex = standardHex(part, job);
  const judged = runDetailPart(part, runStep, job);
  const { border, contentSubtle } = themeProvider.colors.primary;
  return (
    <Pressable role="button" aria-label={partInWords(name, judged)} onPress={onPress}>
      <View style={styles.header}>
        <View
          style={[styles.swatch, hex ? { backgroundColor: hex } : { borderWidth: 1, borderColor: border }]}
        />
        <Text primary large fontWeight="600" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Ionicons name="chevron-forward" size={16} color={contentSubtle} />
      </View>
      <PartMatrix part={judged} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  parts: { gap: verticalScale(16) },
  header: { flexDirection: 'row', alignItems: 'center', gap: scale(8), paddingVertical: verticalScale(8) },
  swatch: { width: 16, height: 16, borderRadius: 4 },
  name: { flex: 1 },
});

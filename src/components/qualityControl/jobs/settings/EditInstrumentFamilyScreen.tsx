/*
 * Lets the user pick the instrument family and measurement mode of one job. What is shown comes
 * from the first of three sources that has a family: the choice made on this page, what the job
 * has stored, and a preset from the default instrument. A tap in the picker shows and stores the
 * choice without leaving, while the save button stores what is shown and goes back once that has
 * worked.
 */
import { type StaticScreenProps, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { useConnectionState } from '@/app/hooks/storeHooks';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { ConnectionState } from '@/app/state/ConnectionState';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { getConnectedDeviceFamily } from '@/qc/instruments/classifyReadingInstrument';
import { SUPPORTED_MODES } from '@/qc/instruments/InstrumentFamily';
import { getMeasurementModeForStep } from '@/qc/instruments/jobInstrument';
import { QCData } from '@/qc/store/QCData';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { useRoomBelow } from '@/ui/useRoomBelow';
import { Loader } from '../../kit/Loader';
import { PageContainer } from '../../kit/QCSectionListPage';
import { QCSolidButton } from '../../kit/QCSolidButton';
import { useQCData } from '../../useQCData';
import { useDefaultInstrument } from '../list/useDefaultInstrument';
import { InstrumentFamilyPicker, type JobInstrument } from './InstrumentFamilyPicker';
import { instrumentLock } from './instrumentLock';

async function read(jobUUID: string) {
  const { qcStore } = QCData;
  const job = await qcStore.fetchJob(jobUUID);
  const parts = await qcStore.fetchPartOutlines({ jobUUIDs: [jobUUID] });
  const defined = parts.find((part) => part.hasColorStandardDefinition);
  // A job that isn't found makes the whole answer undefined, and the page then stays at its
  // loader. One part with a standard is enough for hasStandard, and the first such part is the one
  // asked for its mode.
  return job && { job, hasStandard: Boolean(defined), ownMode: getMeasurementModeForStep(job, defined) };
}

/** With which instrument a job is measured. Each choice is stored at once. */
export function EditInstrumentFamilyScreen({
  route,
}: StaticScreenProps<RouteParams['EditInstrumentFamily']>) {
  const { jobUUID: uuid } = route.params;
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  const { data } = useQCData(() => read(uuid));
  // Undefined until the first tap, so that until then the stored values or the preset show
  // through.
  const [chosen, setChosen] = useState<JobInstrument>();
  const likely = useDefaultInstrument();
  const isConnected = useConnectionState().currentState === ConnectionState.DEVICE_READY;
  const bottom = useRoomBelow(verticalScale(40));
  const connectedFamily = getConnectedDeviceFamily(useConnectedDeviceInfo());
  if (!data) return <Loader text={strings.common.loading} />;

  const { job, hasStandard, ownMode } = data;
  // Standards of a library don't tell the instrument, but in which mode they are compared.
  const preset = likely && {
    ...likely,
    measurementMode:
      SUPPORTED_MODES[likely.instrumentFamily].find((mode) => mode === ownMode) ?? likely.measurementMode,
  };
  // Family and mode come from the same source and are not mixed: a job stored with a family but no
  // mode shows no mode, even if the preset has one. With neither source both are undefined, and
  // the save button is disabled.
  const { instrumentFamily: family, measurementMode } = job.instrumentFamily ? job : (preset ?? {});
  // The choice goes first, so a tap shows at once, without waiting for the write or for a new read
  // of the job.
  const shown = chosen ?? (family && { family, measurementMode });
  const store = ({ family: instrumentFamily, measurementMode: mode }: JobInstrument) =>
    QCData.qcStore.updateJobInstrumentFamilyAndMode({ uuid, instrumentFamily, measurementMode: mode });
  // Doesn't wait for the store. The preset never comes through here by itself: it is written only
  // when the user taps it or saves.
  const change = (instrument: JobInstrument) => {
    setChosen(instrument);
    void store(instrument);
  };
  // Writes the shown pair even if a tap has stored it before, as this is also how an untouched
  // preset gets into the job. The page closes only when the store confirms; otherwise it stays
  // open with the choice still in place.
  const save = async (instrument: JobInstrument) => {
    if (await store(instrument)) navigation.goBack();
    else Alerts.GeneralError.show();
  };
  return (
    <PageContainer>
      <AppScrollView contentContainerStyle={styles.content}>
        <InstrumentFamilyPicker
          {...shown}
          onChange={change}
          lock={instrumentLock({ hasStandard, isConnected, connectedFamily })}
        />
      </AppScrollView>
      <QCSolidButton
        disabled={!shown}
        onPress={() => shown && void oneAtATime(() => save(shown))}
        style={[styles.save, { bottom }]}
      >
        {strings.buttons.save}
      </QCSolidButton>
    </PageContainer>
  );
}

/**
 * The save button lies over the scrolling content, so the content keeps free space at its end for
 * the last row to be scrolled out from under it. The button's bottom is set at render, as it
 * depends on the room below.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: verticalScale(120) },
  save: { position: 'absolute', right: scale(18) },
});

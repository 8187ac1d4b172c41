/*
 * Offers the next step of an open run, depending on what is measured: scanning while the active
 * part lacks samples, then the way to a part that is still open, and the end once all parts are
 * measured.
 */
import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { cloudNow } from '@/platform/fetch/cloudTime';
import { QCData } from '@/qc/store/QCData';
import { sendFinishedRun } from '@/qc/sync/followRun';
import { BottomButton, BottomButtons } from '../../kit/BottomButtons';
import { IButtonBar } from '../../scanning/IButtonBar';
import type { NotesHandle } from './RunNotes';
import { isMeasured, type MeasuredPart, type RunData } from './useRun';
import type { useSamples } from './useSamples';

interface RunButtonsProps {
  data: RunData;
  active: MeasuredPart;
  samples: ReturnType<typeof useSamples>;
  notes: RefObject<NotesHandle | null>;
  onNextPart: (partUUID: string) => void;
}

/** What comes next in an open run: a scan, another part or the end. */
export function RunButtons({ data: { run, parts }, active, samples, notes, onNextPart }: RunButtonsProps) {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  // Has to come after the hooks, which must run at each render.
  if (run.isFinished) return null;

  const finish = () =>
    oneAtATime(async () => {
      // Only `false` stops here, and the user has been told by then. `undefined` means that there
      // is no notes field, which is no reason to keep the run open.
      if ((await notes.current?.store()) === false) return;
      const isFinished = await QCData.qcStore.setJobRunCompleted(run.uuid, cloudNow());
      if (!isFinished) return Alerts.GeneralError.show();
      // Not awaited: the run is already marked as completed, so the page can close while it is
      // being sent.
      void sendFinishedRun(run.uuid);
      navigation.goBack();
    });
  // The first open part in the order of the list, even if it stands before the active one: with A
  // open, B active and measured and C open, it is A. Parts without a run step are passed over.
  const next = parts.find((measured) => measured.runStep && !isMeasured(measured));
  return (
    <BottomButtons>
      {active.runStep && !isMeasured(active) && (
        <IButtonBar
          hideContinue
          disableCooldown
          mode="scan-sample"
          scans={samples.slots}
          onScanStarted={samples.onScanStarted}
          onScanComplete={samples.add}
        />
      )}
      {isMeasured(active) && next && (
        <BottomButton onPress={() => onNextPart(next.part.uuid)}>Next Step</BottomButton>
      )}
      {!run.wasFinished && parts.every(isMeasured) && (
        <BottomButton onPress={() => void finish()}>Finished</BottomButton>
      )}
    </BottomButtons>
  );
}

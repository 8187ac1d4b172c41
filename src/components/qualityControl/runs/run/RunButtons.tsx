import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { QCData } from '@/qc/store/QCData';
import { sendFinishedRun } from '@/qc/sync/followRun';
import { BottomButton, BottomButtons } from '../../kit/BottomButtons';
import { IButtonBar } from '../../scanning/IButtonBar';
import { isMeasured, type MeasuredPart, type RunData } from './useRun';
import type { useSamples } from './useSamples';

interface RunButtonsProps {
  data: RunData;
  active: MeasuredPart;
  samples: ReturnType<typeof useSamples>;
  onNextPart: (partUUID: string) => void;
}

/** What comes next in an open run: a scan, another part or the end. */
export function RunButtons({ data: { run, isClosed, parts }, active, samples, onNextPart }: RunButtonsProps) {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  if (isClosed) return null;

  const finish = () =>
    oneAtATime(async () => {
      const { uuid, locallyCompletedAt } = run;
      const isFinished = await QCData.qcStore.setJobRunCompleted(uuid, Date.now(), locallyCompletedAt);
      if (!isFinished) return Alerts.GeneralError.show();
      void sendFinishedRun(uuid);
      navigation.goBack();
    });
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
      {parts.every(isMeasured) && <BottomButton onPress={() => void finish()}>Finished</BottomButton>}
    </BottomButtons>
  );
}

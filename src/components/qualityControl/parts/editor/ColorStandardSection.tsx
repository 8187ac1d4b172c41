/*
 * Shows the colour standard of a part, or three ways to add one while there is none. It keeps no
 * state of its own: removing asks first, writes to the store and then reloads, and the new part
 * arrives through the props. Read-only, an existing standard loses its delete action and a missing
 * one shows nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { strings } from '@/i18n/strings';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { Icons } from '@/res/Images';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { ColorSensorSource } from '@/ui/icons/ColorSensorSource';
import { WideIconButton } from '../../kit/WideIconButton';
import { changePart } from '../changePart';
import { textsWithStandard } from '../standards/textsWithStandard';
import { QCColorStandardRow } from './QCColorStandardRow';

interface ColorStandardSectionProps {
  part: QCJobStep;
  job: QCJob;
  readOnly: boolean;
  reload: () => Promise<void>;
}

/**
 * Both writes happen within one turn of `changePart` and start from the part as stored by then,
 * not from the one on the page. The texts are written only after the scans were stored. The answer
 * is true only if both writes succeed.
 */
const removeStandard = (part: QCJobStep): Promise<boolean> =>
  changePart(part.uuid, async (now, qcStore) => {
    // An empty object takes the place of the stored standard, rather than the field being left
    // out.
    const jobStep = now.with({ _colorStandardJSON: '{}' });
    return (
      (await qcStore.updateJobStepScans({ jobStep })) &&
      qcStore.updateJobStepNameAndNotes({ uuid: now.uuid, ...textsWithStandard(now) })
    );
  });

/** The colour that samples of the part are held against, or the ways to get one. */
export function ColorStandardSection({ part, job, readOnly, reload }: ColorStandardSectionProps) {
  const navigation = useNavigation();
  // Undefined while no device is known; it only decides which picture the scan card gets.
  const model = useConnectedDeviceInfo()?.deviceModel;
  const params = { jobUUID: job.uuid, jobStepUUID: part.uuid };
  // Serves both the first card and the row of an existing standard, so the same page opens for
  // scanning and for looking at the scans.
  const scan = () => navigation.navigate('ScanStandard', params);

  const askToRemove = () => {
    const remove = async () => {
      // The reload below follows a failure too, so that the page shows what is really stored.
      if (!(await removeStandard(part))) Alerts.GeneralError.show();
      await reload();
    };
    Alerts.AlertManager.showAlert('Delete Color Standard', 'Are you sure?', [
      { text: strings.buttons.delete, style: 'destructive', onPress: () => void remove() },
      { text: strings.buttons.cancel, style: 'cancel' },
    ]);
  };

  if (part.hasColorStandardDefinition) {
    return (
      <QCColorStandardRow
        part={part}
        job={job}
        onPress={scan}
        onDelete={readOnly ? undefined : askToRemove}
      />
    );
  }
  // Without a standard, a reader has nothing to see here and may add nothing.
  if (readOnly) return null;
  return (
    <>
      <WideIconButton
        iconSource={ColorSensorSource(model)}
        iconTintColor={brantixColorDefs.yellow}
        title="Scan New Standard"
        subTitle="Measure using your device"
        onPress={scan}
      />
      <WideIconButton
        iconSource={Icons.magnifier}
        iconTintColor={brantixColorDefs.blue}
        title="Add From Library"
        subTitle="Add colors from RAL, CORVANE®, or Orvik"
        onPress={() => navigation.navigate('AddProductStandard', params)}
      />
      <WideIconButton
        iconSource={Icons.savedColors}
        iconTintColor={brantixColorDefs.green}
        title="Add From Saved Colors"
        subTitle="Add using a previously saved scan"
        onPress={() => navigation.navigate('AddSavedColor', params)}
      />
    </>
  );
}

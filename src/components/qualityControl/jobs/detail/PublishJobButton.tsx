/*
 * Takes a job from the button to its publication: check, question, second check, then the publish
 * function of the page. Publishing itself and its errors belong to that function; here the user
 * only learns why a job is blocked.
 */
import { AlertManager } from '@/app/alerts/AlertManager';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import type { JobPublishability } from '@/qc/store/evaluateJobPublishability';
import { QCData } from '@/qc/store/QCData';
import { BottomButton, BottomButtons } from '../../kit/BottomButtons';

interface PublishJobButtonProps {
  jobUUID: string;
  publish: () => Promise<void>;
}

/**
 * Turns the store's reason into a text. With 'noTolerance' and the parts Lid and Cap, the message
 * gets the name "Lid, Cap". A reason other than the two tested here ends in the general text about
 * a missing standard, which names no part.
 */
function blockingText({ reason, partsMissingStandard, partsMissingTolerance }: JobPublishability): string {
  const { publish_needs_standard, publish_needs_standard_part, publish_needs_tolerance_part } =
    strings.quality_control;
  if (reason === 'noTolerance')
    return publish_needs_tolerance_part({ name: partsMissingTolerance.join(', ') });
  if (reason === 'partMissingStandard')
    return publish_needs_standard_part({ name: partsMissingStandard.join(', ') });
  return publish_needs_standard;
}

/** Fixes the parts for good, so each of them must be complete. */
export function PublishJobButton({ jobUUID, publish }: PublishJobButtonProps) {
  const { oneAtATime } = useOneAtATime();

  /** Whether the job can be published; else the user hears why not. */
  async function check(): Promise<boolean> {
    const publishability = await QCData.qcStore.jobIsPublishable({ uuid: jobUUID });
    if (!publishability.publishable)
      AlertManager.showAlertInTurn(
        strings.quality_control.publish_blocked_title,
        blockingText(publishability),
        [{ text: strings.common.ok }],
      );
    return publishability.publishable;
  }

  // The second check and the publishing share one turn, so nothing else run through this
  // oneAtATime comes between them.
  const finalize = () =>
    oneAtATime(async () => {
      // Another phone may have changed the parts while the question stood.
      if (await check()) await publish();
    });

  const ask = async () => {
    // When the job is blocked, check has already told the user, so the question isn't asked.
    if (!(await check())) return;
    const { finalize_job, finalize_job_confirmation } = strings.settings;
    AlertManager.showAlert(finalize_job, finalize_job_confirmation, [
      { text: strings.common.ok, onPress: () => void finalize() },
      { text: strings.common.cancel, style: 'cancel' },
    ]);
  };
  return (
    <BottomButtons>
      <BottomButton onPress={() => void ask()}>Finalize Job</BottomButton>
    </BottomButtons>
  );
}

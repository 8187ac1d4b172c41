/*
 * Turns a typed address into a stored invitation for one job. The address is normalized and
 * checked, the job is looked up and touched in the store, and then the pending access is enqueued
 * with its finished mail body. A bad address sets a flag for the page to show, while a missing job
 * or a failed save raises an alert and leaves the page open.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { isEmailAddress } from '@/account/isEmailAddress';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { normalEmail } from '@/qc/AccountWork';
import { enqueueJobTeamAccess } from '@/qc/sharing/teamAccess';
import { QCData } from '@/qc/store/QCData';
import { usesWholeJobRoutes } from '@/qc/sync/routeMissing';
import { Email } from './Email';

const failed = (reason: string) => AlertManager.showAlert('Could not add team member', reason);

/** Puts an invitation on its way: the next sync uploads the job, shares it and sends the mail. */
export function useInvite(jobUUID: string) {
  const navigation = useNavigation();
  const { isBusy, oneAtATime } = useOneAtATime();
  const [isInvalid, setInvalid] = useState(false);

  async function invite(address: string) {
    const { email: sharerEmail } = CurrentUser;
    // The address arrives normalized, so the user's own is caught even when typed with other
    // capitals.
    if (!isEmailAddress(address) || address === normalEmail(sharerEmail)) return setInvalid(true);
    const { qcStore } = QCData;
    const job = await qcStore.fetchJob(jobUUID);
    if (!job || !sharerEmail) return failed('The job or signed-in account is unavailable.');
    try {
      // Comes before the enqueueing: if touching the job fails, no invitation is left behind and
      // the user can simply try again.
      await qcStore.touchAll(jobUUID, { isWhole: !(await usesWholeJobRoutes()) });
      await enqueueJobTeamAccess({
        jobUUID,
        sharerEmail,
        email: address,
        role: 'member',
        status: 'pending',
        emailBody: Email(sharerEmail, address, job),
      });
    } catch {
      return failed('The invite could not be saved. Please try again.');
    }
    // The user may have left during the waits above; going back then would close some other page.
    if (navigation.isFocused()) navigation.goBack();
  }

  return {
    isInvalid,
    /** After another letter. */
    forgetInvalid: () => setInvalid(false),
    isBusy,
    invite: (typed: string) => oneAtATime(() => invite(normalEmail(typed))),
  };
}

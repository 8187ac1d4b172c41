import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { cas } from '@/account/cas';
import { createRequests } from '@/app/waits/createRequests';
import { sendVerificationMail } from '@/components/account/detail/sendVerificationMail';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { waitAtMost } from '@/lib/waitAtMost';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { QCData } from '@/qc/store/QCData';
import { onJobsArrived } from '@/qc/sync/onJobsArrived';
import { setQCJob } from '../../recordHandoff';

const longestWaitMs = 60_000;

/** At a cold start the sync that runs already brings the job. */
async function waitForJob(jobUUID: string) {
  const find = () => QCData.qcStore.fetchJob(jobUUID);
  const known = await find();
  if (known) return known;
  let end = () => {};
  const listed = new Promise<void>((resolve) => {
    end = onJobsArrived((uuid) => (uuid === undefined || uuid === jobUUID) && resolve());
  });
  const synced = SyncManager.Instance.sync().then(async (result) => {
    if (result === 'busy' || result === 'skipped') await waitAtMost(longestWaitMs, listed);
  });
  await Promise.race([listed, synced]);
  end();
  return find();
}

/** Opens the job to which the user was invited, once it has come down. Answers whether it is waited for. */
export function useInvitation(): boolean {
  const navigation = useNavigation();
  const redirect = useNavigationParam<'PublishedJobDetail'>('redirect');
  const jobUUID = useNavigationParam<string>('jobUUID');
  const [isWaiting, setWaiting] = useState(false);
  const [links] = useState(createRequests);

  /** Jobs are shared only with people whose address is verified, and the profile on the phone may be old. */
  async function askForProof(isLatest: () => boolean) {
    const account = await cas.fetchProfile().catch(() => undefined);
    // Each mail ends the link of the one before, so none goes out unless somebody is there to hear of it.
    if (account?.user?.is_email_verified === false && isLatest() && navigation.isFocused()) {
      await sendVerificationMail();
    }
  }

  const follow = useEffectEvent(async (route: 'PublishedJobDetail', uuid: string) => {
    navigation.setParams({ redirect: undefined, jobUUID: undefined });
    setWaiting(true);
    const isLatest = links.start();
    const job = await waitForJob(uuid).catch(() => undefined);
    if (!isLatest()) return;
    setWaiting(false);
    if (!job) return askForProof(isLatest);
    // Whoever has gone on elsewhere finds it in the list.
    if (!navigation.isFocused()) return;
    setQCJob(job);
    navigation.navigate(route, { jobUUID: uuid });
  });
  useEffect(() => {
    if (redirect && jobUUID) void follow(redirect, jobUUID);
  }, [redirect, jobUUID]);
  return isWaiting;
}

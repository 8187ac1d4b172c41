import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef, useState } from 'react';
import { appData } from '@/datastore/sync/appData/appData';
import type { DocumentShare } from '@/datastore/sync/appData/qcAnswers';
import { AccountWork, normalEmail } from '@/qc/AccountWork';
import { enqueueShareReconciliation } from '@/qc/sharing/shareQueue';
import { getPendingJobTeamAccess } from '@/qc/sharing/teamAccess';
import { mergeTeamMembers } from './mergeTeamMembers';

const pollMs = 10_000;

/** Who may use a job, besides the user. Asks again until everybody has accepted. */
export function useTeamMembers(jobUUID: string) {
  const [members, setMembers] = useState<DocumentShare[]>([]);
  const haveAllAccepted = useRef(false);
  const newestLoad = useRef<object>(undefined);

  async function load() {
    const { email } = new AccountWork();
    if (!email) return;
    const own = {};
    newestLoad.current = own;
    const isNewest = () => newestLoad.current === own;
    await loadFor(email, isNewest);
    if (isNewest()) newestLoad.current = undefined;
  }

  async function loadFor(email: string, isNewest: () => boolean) {
    const before = await getPendingJobTeamAccess(jobUUID, email);
    if (!isNewest()) return;
    if (before.length > 0) {
      haveAllAccepted.current = false;
      setMembers((shown) => mergeTeamMembers(shown, before));
    }
    const answer = await appData.shares({ collection: 'jobs' }).catch(() => undefined);
    if (!answer) return;
    const shares = answer.items.filter(
      ({ uuid, member }) => uuid === jobUUID && normalEmail(member.email) !== email,
    );
    // The sync may have carried out an invitation after the service answered.
    const invitations = [...before, ...(await getPendingJobTeamAccess(jobUUID, email))];
    if (!isNewest()) return;
    const found = mergeTeamMembers(shares, invitations);
    setMembers(found);
    haveAllAccepted.current =
      invitations.length === 0 &&
      found.length > 0 &&
      found.every(({ member }) => member.status === 'accepted');
  }

  const loadNow = useEffectEvent(load);
  useFocusEffect(
    useCallback(() => {
      void loadNow();
      void enqueueShareReconciliation(jobUUID);
      const poll = setInterval(() => {
        // A slow answer is waited for.
        if (!haveAllAccepted.current && !newestLoad.current) void loadNow();
      }, pollMs);
      return () => clearInterval(poll);
    }, [jobUUID]),
  );

  /** For a member whose access has ended. What a load under way has read still names them. */
  function forget({ member: { email } }: DocumentShare) {
    newestLoad.current = undefined;
    setMembers((shown) => shown.filter(({ member }) => normalEmail(member.email) !== normalEmail(email)));
  }
  return { members, load, forget };
}

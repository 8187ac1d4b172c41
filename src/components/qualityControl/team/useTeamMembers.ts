import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef, useState } from 'react';
import { createRequests } from '@/app/waits/createRequests';
import { appData } from '@/datastore/sync/appData/appData';
import type { DocumentShare } from '@/datastore/sync/appData/qcAnswers';
import { AccountWork, normalEmail } from '@/qc/AccountWork';
import { enqueueShareReconciliation } from '@/qc/sharing/shareQueue';
import { getPendingJobTeamAccess } from '@/qc/sharing/teamAccess';
import type { SearchOutcome } from '@/search/SearchOutcome';
import { mergeTeamMembers } from './mergeTeamMembers';

const pollMs = 10_000;

/** Who may use a job, besides the user. Asks again until everybody has accepted. */
export function useTeamMembers(jobUUID: string) {
  const [members, setMembers] = useState<DocumentShare[]>([]);
  /** What the service has told. Invitations that still wait on this phone are known without it. */
  const [outcome, setOutcome] = useState<SearchOutcome<readonly DocumentShare[]>>({ state: 'searching' });
  const haveAllAccepted = useRef(false);
  const [loads] = useState(createRequests);
  const isLoading = useRef(false);

  async function load() {
    const { email } = new AccountWork();
    if (!email) return;
    const isNewest = loads.start();
    isLoading.current = true;
    await loadFor(email, isNewest);
    if (isNewest()) isLoading.current = false;
  }

  async function loadFor(email: string, isNewest: () => boolean) {
    const before = await getPendingJobTeamAccess(jobUUID, email);
    if (!isNewest()) return;
    if (before.length > 0) {
      haveAllAccepted.current = false;
      setMembers((shown) => mergeTeamMembers(shown, before));
    }
    const answer = await appData.shares({ collection: 'jobs' }).catch((error: unknown) => {
      // An earlier answer stays.
      if (isNewest()) setOutcome((known) => (known.state === 'found' ? known : { state: 'failed', error }));
    });
    if (!answer) return;
    const shares = answer.items.filter(
      ({ uuid, member }) => uuid === jobUUID && normalEmail(member.email) !== email,
    );
    // The sync may have carried out an invitation after the service answered.
    const invitations = [...before, ...(await getPendingJobTeamAccess(jobUUID, email))];
    if (!isNewest()) return;
    const found = mergeTeamMembers(shares, invitations);
    setMembers(found);
    setOutcome({ state: 'found', results: shares });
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
        if (!haveAllAccepted.current && !isLoading.current) void loadNow();
      }, pollMs);
      return () => clearInterval(poll);
    }, [jobUUID]),
  );

  /** For a member whose access has ended. What a load under way has read still names them. */
  function forget({ member: { email } }: DocumentShare) {
    loads.drop();
    isLoading.current = false;
    setMembers((shown) => shown.filter(({ member }) => normalEmail(member.email) !== normalEmail(email)));
  }
  return { members, outcome, load, forget };
}

/*
 * Runs the permission, connectivity and device policy checks and merges their outcomes into one
 * object for the page. The effect waits for the permission answer, and each return to the app
 * raises round, which starts it again.
 */
import { useEffect, useState } from 'react';
import { useAppStateChange } from '@/app/hooks/useAppStateChange';
import { useEnsurePermissions } from '@/components/connection/hooks/useEnsurePermissions';
import { getDevicePolicyInfo } from '@/instrument/getDevicePolicyInfo';
import { hasBleRestrictions } from '@/instrument/hasBleRestrictions';
import { host } from '@/platform/host';
import { type Connectivity, type ConnectivityProblem, checkConnectivity } from './checkConnectivity';

export type PhoneProblem = ConnectivityProblem | 'restricted';

/** What on the phone could keep the app from an instrument. Everything is checked anew whenever the user comes back. */
export function usePhoneChecks() {
  const isPermitted = useEnsurePermissions();
  const [round, setRound] = useState(0);
  useAppStateChange(() => setRound((before) => before + 1));
  const [connectivity, setConnectivity] = useState<Connectivity>({});
  // Only Android has a policy to ask for. Elsewhere this starts as true and stays so, which lets
  // the page's overall result pass.
  const [isUnrestricted, setIsUnrestricted] = useState(host.os === 'android' ? undefined : true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a permission that is found again may look unchanged
  useEffect(() => {
    if (isPermitted === undefined) return;
    let isCurrent = true;
    void checkConnectivity((findings) => {
      // Findings arrive in parts, so they are laid over the earlier ones. A passed probe sends
      // problem as an explicit undefined, which wipes out the problem of an earlier round.
      if (isCurrent) setConnectivity((before) => ({ ...before, ...findings }));
    });
    if (host.os === 'android')
      void getDevicePolicyInfo().then((policy) => {
        if (isCurrent) setIsUnrestricted(!hasBleRestrictions(policy));
      });
    return () => {
      // Late answers of a finished round are dropped and can't overwrite those of the next.
      isCurrent = false;
    };
  }, [isPermitted, round]);

  const { hasInternet, hasServer, problem } = connectivity;
  const restriction: PhoneProblem | undefined = isUnrestricted === false ? 'restricted' : undefined;
  // A connectivity problem hides a restriction until it is solved.
  return { isPermitted, hasInternet, hasServer, isUnrestricted, problem: problem ?? restriction };
}

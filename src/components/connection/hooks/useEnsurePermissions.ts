/*
 * Asks for the Bluetooth permission, then inspects the system services, then the location
 * services, and stops at the first refusal. The hook does so on mount and at each change of the
 * app state, and goes back half a second after a failed check. Callers that overlap share one
 * check through a variable of the module.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppStateChange } from '@/app/hooks/useAppStateChange';
import { remoteLog } from '@/app/tracking/remoteLog';
import { systemServices } from '@/instrument/systemServices';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';

const goBackMs = 500;

async function findRefusal(): Promise<string | null> {
  if (!(await systemServices.requestBluetoothPermissions({ explains: true }))) return 'Bluetooth';
  if (!(await systemServices.inspectSystemServices())) return 'SystemServices';
  if (!(await systemServices.ensureLocationServices())) return 'Location';
  return null;
}

async function check(): Promise<boolean> {
  const startedAt = Date.now();
  const deniedPermission = await findRefusal();
  const durationMs = String(Date.now() - startedAt);
  if (deniedPermission) remoteLog('warn', 'Permissions denied', { deniedPermission, durationMs });
  else remoteLog('info', 'Permissions granted', { durationMs });
  return !deniedPermission;
}

let running: Promise<boolean> | undefined;

/** Two parts of one page may ask at the same time: the user is asked once. */
function checkOnce(): Promise<boolean> {
  // Cleared once the check settles, also when it fails; otherwise later callers would get the old
  // answer forever.
  running ??= check().finally(() => {
    running = undefined;
  });
  return running;
}

/** Whether the app may use Bluetooth; undefined while that is being found out. A refusal leaves the page. */
export function useEnsurePermissions(): boolean | undefined {
  const navigation = useNavigation();
  const [isGranted, setIsGranted] = useState<boolean>();
  const run = async () => {
    // A check that throws counts as a refusal, so the page is left then too instead of staying
    // undecided.
    const result = await checkOnce().catch(() => false);
    setIsGranted(result);
    if (!result) setTimeout(() => goBackIfInFront(navigation), goBackMs);
  };
  const runAtStart = useEffectEvent(run);
  useEffect(() => void runAtStart(), []);
  useAppStateChange(() => {
    setIsGranted(undefined);
    void run();
  });
  return isGranted;
}

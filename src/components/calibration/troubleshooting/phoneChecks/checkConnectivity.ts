import { fetch } from '@/platform/fetch';
import { network } from '@/platform/network';
import { settings } from '@/platform/settings';

export type ConnectivityProblem = 'no-network' | 'server-unreachable' | 'check-failed';

export interface Connectivity {
  /** Undefined while it isn't known. */
  hasInternet?: boolean;
  hasServer?: boolean;
  problem?: ConnectivityProblem;
}

/** So that the user sees that something is being checked. */
const pauseMs = 1000;
const limitMs = 10_000;

/** Tells each finding as soon as it has it. Never fails. */
export async function checkConnectivity(tell: (findings: Connectivity) => void): Promise<void> {
  try {
    const { isConnected: hasInternet } = await network.state();
    await new Promise((resolve) => setTimeout(resolve, pauseMs));
    tell({ hasInternet });
    if (!hasInternet) {
      tell({ hasServer: false, problem: 'no-network' });
      return;
    }
    const answer = await fetch(settings.connectionProbeUrl, { method: 'HEAD', limitMs });
    tell({ hasServer: answer.ok, problem: answer.ok ? undefined : 'server-unreachable' });
  } catch {
    tell({ hasServer: false, problem: 'check-failed' });
  }
}

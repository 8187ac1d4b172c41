import { config } from '@/account/config';
import { fetch } from '@/platform/fetch';

/** The service refuses whoever has no session. So whoever agrees is the log-in page of a network, in HTML or JSON. */
export async function isAnswering(): Promise<boolean> {
  const answer = await fetch(config.app_data.palettes_search, { method: 'POST' }).catch(() => undefined);
  return answer !== undefined && !answer.ok;
}

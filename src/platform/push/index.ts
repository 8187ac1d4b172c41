import { recordCall } from '../bench/callLog';
import { fetch } from '../fetch';
import { links } from '../links';
import { settings } from '../settings';
import { noticePermission } from './noticePermission';

let appId: string | undefined;
let externalId: string | undefined;

/** The push service is told without waiting; what it answers changes nothing here. */
function tell(path: string, body: object) {
  recordCall('push', path, body);
  fetch(`${settings.push.url}/${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  }).catch(() => {});
}

/** Registration for push notices. The first four never fail: the start of the app goes on after them. */
export const push = {
  initialise(id: string): void {
    appId = id;
  },
  login(id: string): void {
    externalId = id;
    tell('login', { app_id: appId, external_id: id });
  },
  addTags(tags: Record<string, string>): void {
    tell('tags', { external_id: externalId, tags });
  },
  logout(): void {
    tell('logout', { external_id: externalId });
    externalId = undefined;
  },
  hasPermission: async (): Promise<boolean> => (await noticePermission.state()) === 'granted',
  /** Once refused, the system asks no more: then only its settings help. */
  async requestPermission(fallBackToSettings: boolean): Promise<boolean> {
    recordCall('push', 'requestPermission');
    const state = await noticePermission.state();
    if (state === 'open') return noticePermission.ask();
    if (state === 'refused' && fallBackToSettings) await links.openSettings();
    return state === 'granted';
  },
};

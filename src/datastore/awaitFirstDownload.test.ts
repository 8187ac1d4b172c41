/*
 * Runs a phone against local services to show when the wait for first downloads settles and when
 * sign-in clears the offline state. The first test makes the inspections search answer 503, so a
 * pass ends without those records.
 */
import { appHeaders, post } from '../../services/testing/client';
import { servicesForPhones } from './sync/testing/servicesForPhones';
import { startPhone } from './sync/testing/startPhone';

const services = servicesForPhones();

it('waits through failing passes on a new phone, and not at all on others', async () => {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn('owner@example.com');
  const path = '/appdata/v1/qc-db/app_inspections/_search';
  const then = { status: 503 };
  await post(services.test('switches'), appHeaders(), { method: 'POST', path, then });

  const hasWaited = jest.fn();
  const { awaitFirstDownload, SyncKey, SyncManager } = phone;
  const waiting = awaitFirstDownload([SyncKey.Inspections]).then(hasWaited);
  // Without `onePass`, the end of a pass doesn't settle the wait; only the downloaded records do.
  await SyncManager.Instance.finishPass();
  expect(hasWaited).not.toHaveBeenCalled();
  await phone.sync();
  await waiting;
  expect(hasWaited).toHaveBeenCalledWith(true);
  // The cursor has synced by now, so the second call answers false without starting a pass.
  expect(await awaitFirstDownload([SyncKey.Inspections])).toBe(false);
});

it('takes no account for offline because the one before was', async () => {
  const phone = startPhone({ servicesUrl: services.url, edition: 'quillet' });
  await phone.signIn('owner@example.com');
  phone.phoneState.set({ network: 'none' });
  // The elements are evaluated in order, so `isOffline` is read after the sync has settled.
  expect([await phone.sync(), phone.SyncManager.Instance.isOffline]).toEqual(['offline', true]);
  await phone.signOut();
  phone.phoneState.set({ network: 'auto' });
  await phone.signIn('member@example.com');
  expect(phone.SyncManager.Instance.isOffline).toBe(false);
});

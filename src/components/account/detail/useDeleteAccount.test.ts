/*
 * Makes `cas.deleteAccount` fail in two ways and compares the buttons offered afterwards.
 */
import { act, renderHook } from '@testing-library/react-native';
import { cas } from '@/account/cas';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { AlertManager } from '@/app/alerts/AlertManager';
import { joinApp } from '@/app/testing/joinApp';
import { initTranslations } from '@/i18n/translate';
import { useDeleteAccount } from './useDeleteAccount';

initTranslations();
joinApp();

it.each([
  [
    'offers a new password where the given one is refused',
    new RequestFailure(403),
    ['Forgot password?', 'OK'],
  ],
  [
    'blames no password when a new one has signed the user out',
    new RequestFailure(401, {}, { handledInvalidSession: true }),
    [],
  ],
])('%s', async (_, failure, offered) => {
  jest.spyOn(cas, 'deleteAccount').mockRejectedValue(failure);
  const alert = jest.spyOn(AlertManager, 'showAlert').mockReset().mockReturnValue();
  const { result } = await renderHook(useDeleteAccount);
  // `confirm` returns nothing to await, so the async `act` is what lets the rejection be handled
  // before the check.
  await act(async () => result.current.confirm());
  // Gathers the buttons of all alerts. The handled invalid session shows no alert at all, which
  // gives an empty list.
  const buttons = alert.mock.calls.flatMap(([, , all = []]) => all.map(({ text }) => text));
  expect(buttons).toEqual(offered);
});

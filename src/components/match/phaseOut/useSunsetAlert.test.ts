/*
 * Tests which successor app the phase-out notice leads to, in which language, and when it appears.
 * The user's package and the alert are mocked and the timers are faked, so a test sets the
 * package, renders the hook, moves the clock on and reads the alert's arguments.
 */
import { renderHook } from '@testing-library/react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { setHost } from '@/platform/host';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { themeManager } from '@/theme/themeManager';
import { useSunsetAlert } from './useSunsetAlert';

jest.mock('@/app/hooks/useCurrentUser', () => ({ useCurrentUser: jest.fn() }));

const showAlert = jest.spyOn(AlertManager, 'showAlert').mockReturnValue();
/**
 * Without an id the user has no active subscription. Each call makes a new object, which the
 * hook's effect takes for a change of package.
 */
const choosePackage = (package_id?: number) =>
  jest.mocked(useCurrentUser).mockReturnValue({ active_subscription: package_id && { package_id } } as never);

beforeEach(() => {
  jest.useFakeTimers();
  showAlert.mockClear();
  jest.replaceProperty(themeManager, 'isOrvik', true);
});
afterEach(() => jest.useRealTimers());

const { orvikPlus, pravel } = settings.orvikSuccessors.apps;
it.each([
  [undefined, 'en-GB', 'Important notice', ['Remind me later', 'Read more', 'Download Orvik+'], orvikPlus],
  [47, 'pt-BR', 'Important information', ['Remind me later', 'Download Pravel'], pravel],
  [47, 'sv-SE', 'Viktig information', ['Påminn mig senare', 'Ladda ner nu'], pravel],
])('leads users of package %s in %s to their app', async (packageId, lang, title, buttons, app) => {
  setHost({ lang, os: 'ios' });
  choosePackage(packageId);
  const openStorePage = jest.spyOn(links, 'openStorePage').mockResolvedValue();
  await renderHook(useSunsetAlert);
  jest.advanceTimersByTime(1000);
  // The message in second place is skipped; only title and buttons are compared.
  const [shown, , choices = []] = showAlert.mock.calls[0];
  expect([shown, choices.map(({ text }) => text)]).toEqual([title, buttons]);
  // The download button stands last in each variant, so pressing it must open the store page of
  // the expected app.
  choices.at(-1)?.onPress?.();
  expect(openStorePage).toHaveBeenCalledWith(app.ios);
});

it('comes once for the last of several packages, and not to who has left', async () => {
  choosePackage(1);
  const { rerender, unmount } = await renderHook(useSunsetAlert);
  // One millisecond short of the delay, so the first notice is still pending when the package
  // changes and its timer is cleared.
  jest.advanceTimersByTime(999);
  choosePackage(47);
  await rerender({});
  jest.advanceTimersByTime(1000);
  expect(showAlert).toHaveBeenCalledTimes(1);
  // Starts another timer, which unmounting must clear; the count therefore stays at 1.
  choosePackage(1);
  await rerender({});
  await unmount();
  jest.advanceTimersByTime(1000);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

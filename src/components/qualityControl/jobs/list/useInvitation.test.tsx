/*
 * Checks when useInvitation mails a verification link to an invited user whose job isn't on the
 * phone. A small navigator with two screens runs the hook with real navigation, an empty test
 * database, a sync that brings nothing and a stubbed profile request. Each case counts the mails
 * sent and the dialogs opened, which must be equal in number.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { joinAccount } from '@/account/testing/joinAccount';
import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { initTranslations } from '@/i18n/translate';
import { openDialogs } from '@/platform/dialogs/openDialogs';
import { QCData } from '@/qc/store/QCData';
import { createQCStore } from '@/qc/store/QCStore';
import { useInvitation } from './useInvitation';

initTranslations();
joinApp();
joinAccount();
provideTestEnvironment();
afterEach(() => jest.restoreAllMocks());
afterAll(() => SyncManager.Instance.clearSyncIntervalTimer());

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
const Other = () => null;

/**
 * Runs the hook inside a screen, where it finds route params and focus.
 */
function Jobs() {
  useInvitation();
  return null;
}

// The columns are the title, what the server says about the address, whether the user leaves the
// screen meanwhile, and the number of mails expected.
it.each([
  ['mails a link to whoever has yet to verify the address', false, false, 1],
  ['mails nothing to somebody who has verified it since the phone last asked', true, false, 0],
  ['mails nothing to somebody who has gone on, as the link of an earlier mail would end', false, true, 0],
])('%s, when the job of an invitation is missing', async (_, is_email_verified, goesOn, mails) => {
  const store = createQCStore((await openTestDatabase()).db);
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(store);
  // The sync succeeds without storing anything, so the job stays missing afterwards.
  jest.spyOn(SyncManager.Instance, 'sync').mockResolvedValue('complete');
  // The phone starts with the opposite of the server's answer, so a result that fits can only come
  // from the fetched profile.
  const user = { email: 'invitee@example.com', is_email_verified: !is_email_verified };
  Object.assign(CurrentUser, { user, session: { token: 'token' } });
  // Leaving happens while the request is under way, so the screen has lost focus before the answer
  // arrives.
  globalThis.fetch = async () => {
    if (goesOn) await act(() => navigation.dispatch(StackActions.push('Other')));
    return Response.json({ user: { ...user, is_email_verified } });
  };
  // Both spies call through to the real functions, which end in the stubbed fetch.
  const fetchProfile = jest.spyOn(cas, 'fetchProfile');
  const mail = jest.spyOn(cas, 'triggerAccountVerification');

  const params = { redirect: 'PublishedJobDetail', jobUUID: 'job' };
  await render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'Jobs', params }] }}>
      <Stack.Navigator>
        <Stack.Screen name="Jobs" component={Jobs} />
        <Stack.Screen name="Other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await waitFor(() => expect(fetchProfile).toHaveBeenCalled());
  // Lets the hook finish its work after the profile has arrived. The cases with no mail need this,
  // as they would otherwise pass before the hook had a chance to send one.
  await act(async () => {
    await fetchProfile.mock.results[0].value;
    await new Promise(setImmediate);
  });
  expect(mail).toHaveBeenCalledTimes(mails);
  await waitFor(() => expect(openDialogs.snapshot()).toHaveLength(mails));
  // Answers the dialogs of this case, since openDialogs is shared with the next one.
  for (const dialog of openDialogs.snapshot()) dialog.press(dialog.buttons[0]);
});

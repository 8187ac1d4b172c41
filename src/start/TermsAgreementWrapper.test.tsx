/*
 * Tests the terms agreement through the rendered view: a text behind the wrapper stands for the
 * app, and it may appear only after consent or without a session. The app's store, the key-value
 * storage and a simulated phone state take part, so what is saved can be checked as well. Before
 * each test the user, session and subscription are set anew and the first user's record is
 * removed.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { analyticsClient } from '@/app/tracking/trackEvent';
import { initTranslations } from '@/i18n/translate';
import { phoneState } from '@/platform/bench/phoneState';
import { openDialogs } from '@/platform/dialogs/openDialogs';
import { keyValue } from '@/platform/keyValue';
import { TermsAgreementWrapper } from './TermsAgreementWrapper';

const key = 'accepted_terms_version_a@example.com';
const Stack = createNativeStackNavigator();

beforeAll(() => {
  initTranslations();
  joinApp();
});

beforeEach(async () => {
  // A record left by an earlier test would let the user in without the question.
  await keyValue.remove(key);
  Object.assign(CurrentUser, {
    user: { email: 'a@example.com' },
    session: { token: 'token' },
    active_subscription: { id: 1, package_id: 2131, package_name: 'Paints' },
  });
});

afterAll(analyticsClient.flush);

const open = () =>
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Start">
            {() => (
              <TermsAgreementWrapper>
                <Text>The app</Text>
              </TermsAgreementWrapper>
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

it('lets a user in who agrees, and asks no more', async () => {
  await open();
  // The box isn't ticked yet, so this press must do nothing and leave no record.
  await fireEvent.press(await screen.findByText('Agree'));
  expect(await keyValue.get(key)).toBeNull();

  await fireEvent.press(screen.getByRole('checkbox'));
  await fireEvent.press(screen.getByText('Agree'));
  await screen.findByText('The app');
  expect(await keyValue.get(key)).toBe('2026-01-01');
});

it('lets a user in whose phone is full, for this run', async () => {
  // Another user than in the first test, so neither that user's record nor the agreement
  // remembered here reaches across tests.
  CurrentUser.user = { email: 'full@example.com' };
  phoneState.set({ storageFull: true });
  const first = await open();
  await fireEvent.press(await screen.findByRole('checkbox'));
  await fireEvent.press(screen.getByText('Agree'));
  await screen.findByText('The app');
  // The user gets in, yet one dialog must have opened.
  expect(openDialogs.snapshot()).toHaveLength(1);

  // Mounted anew with the storage still full, the view has no saved record to go by; the agreement
  // must have been remembered in the running app.
  await first.unmount();
  await open();
  await screen.findByText('The app');
  phoneState.set({ storageFull: false });
});

it('asks when the record can not be read', async () => {
  // Fails the next read alone; later ones reach the storage again. A record that can't be read has
  // to count as no agreement.
  jest.spyOn(keyValue, 'get').mockRejectedValueOnce(new Error('broken'));
  await open();
  await screen.findByText('Terms and Conditions Updated');
});

it('lets everybody pass to the sign-in', async () => {
  CurrentUser.session = undefined;
  await open();
  // Lets pending promises settle, so that a late answer from the check would have had its chance
  // to bring up the terms.
  await act(async () => {});
  expect(screen.getByText('The app')).toBeTruthy();
});

/*
 * Mounts the page in a real navigator with a test database and takes it from a failed request to a
 * successful one by replacing the global fetch. The store, the user and the failing fetch have to
 * be in place before render, since the page asks the service without being pressed.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { openTestDatabase } from '@/datastore/testing/openTestDatabase';
import { initTranslations } from '@/i18n/translate';
import { QCData } from '@/qc/store/QCData';
import { createQCStore } from '@/qc/store/QCStore';
import { JobTeamAccess } from './JobTeamAccess';

initTranslations();
joinApp();
provideTestEnvironment();

const Stack = createNativeStackNavigator();

it('names a missing network, instead of nobody, until the service has told who has access', async () => {
  const qcStore = createQCStore((await openTestDatabase()).db);
  // The property is read through a getter, so the getter is replaced and each read yields the test
  // store.
  jest.spyOn(QCData, 'qcStore', 'get').mockReturnValue(qcStore);
  CurrentUser.user = { email: 'owner@example.com' };
  // The same kind of error with which fetch rejects when the network can't be reached.
  globalThis.fetch = async () => {
    throw new TypeError('Failed to fetch');
  };
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="JobTeamAccess">
            {() => <JobTeamAccess route={{ params: { jobUUID: 'job' } }} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Has to be awaited before fetch is replaced, or the first request might already succeed.
  await screen.findByText('No Network');

  const member = { email: 'member@example.com', role: 'member', status: 'accepted' };
  // The uuid equals the jobUUID of the route, so the answer belongs to the job shown.
  globalThis.fetch = async () => Response.json({ items: [{ uuid: 'job', member }] });
  await fireEvent.press(screen.getByText('Retry'));
  await screen.findByText(member.email);
  // The message may go in a later render than the member comes, hence the wait; queryByText gives
  // null where getByText would throw.
  await waitFor(() => expect(screen.queryByText('No Network')).toBeNull());
});

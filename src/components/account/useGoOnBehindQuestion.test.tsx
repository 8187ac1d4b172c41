/*
 * Runs the hook in a real navigator whose first state already has the package page above the
 * sign-in page. The sign-in page therefore mounts without focus, gets it when the test goes back,
 * and the spy counts how often the app is started anew.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { navigationService } from '@/navigation/navigationService';
import { useGoOnBehindQuestion } from './useGoOnBehindQuestion';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();

function SignIn() {
  useGoOnBehindQuestion();
  return null;
}

it.each([
  ['somebody has signed in, whose packages may only come there', { token: 'token' }, 1],
  ['nobody is signed in', undefined, 0],
])('a page built anew behind the choice of a package goes on when %s', async (_, session, times) => {
  // Set before rendering, because the hook decides on its first render whether there is a session
  // and the page is covered.
  Object.assign(CurrentUser, { session });
  // The spy stays in place between rows, so its earlier calls are reset before they are counted
  // again.
  const startAnew = jest.spyOn(navigationService, 'resetToAuthCheckScreen').mockReset().mockReturnValue();
  const routes = [{ name: 'SignIn' }, { name: 'SelectSubscription' }];
  await render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="SignIn" component={SignIn} />
        <Stack.Screen name="SelectSubscription">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(startAnew).not.toHaveBeenCalled();
  await act(async () => navigation.goBack());
  expect(startAnew).toHaveBeenCalledTimes(times);
});

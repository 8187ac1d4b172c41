/*
 * Mounts two pages in a native stack and presses the simulated back key on each, to show that a
 * covered page's handler isn't called until that page has the focus again.
 */
import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { pressBackKey } from '@/platform/backKey/pressBackKey';
import { useBackHandler } from './useBackHandler';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();

const onBack = jest.fn(() => true);

function List() {
  useBackHandler(onBack);
  return null;
}

const Detail = () => null;

it('asks only the page in front', async () => {
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="List" component={List} />
        <Stack.Screen name="Detail" component={Detail} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // List stays mounted beneath Detail and its listener stays registered, so only the focus check
  // keeps `onBack` from being called.
  await act(async () => navigation.dispatch(CommonActions.navigate('Detail')));
  pressBackKey();
  expect(onBack).not.toHaveBeenCalled();
  await act(async () => navigation.goBack());
  pressBackKey();
  expect(onBack).toHaveBeenCalledTimes(1);
});

import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { initTranslations } from '@/i18n/translate';
import { keyValue } from '@/platform/keyValue';
import { shouldShowTolvaneWelcome, TolvaneWelcomeScreen } from './TolvaneWelcomeScreen';

jest.mock('expo-video', () => ({
  useVideoPlayer: () => ({ play: jest.fn(), pause: jest.fn() }),
  VideoView: () => null,
}));

const key = 'tolvane-welcome-screen-seen-v1';
const navigation = createNavigationContainerRef<ParamListBase>();
const Stack = createNativeStackNavigator();

beforeAll(initTranslations);
beforeEach(() => keyValue.remove(key));

it.each([
  ['nothing stored', undefined, true],
  ['closed before', 'true', false],
  ['any other text', '1', true],
])('%s', async (_, stored, expected) => {
  if (stored) await keyValue.set(key, stored);
  expect(await shouldShowTolvaneWelcome()).toBe(expected);
});

it('shows the pages when the store cannot be read', async () => {
  jest.spyOn(keyValue, 'get').mockRejectedValueOnce(new Error('broken'));
  expect(await shouldShowTolvaneWelcome()).toBe(true);
});

it('is remembered once it is closed on its last page', async () => {
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{ index: 1, routes: [{ name: 'Help' }, { name: 'Welcome' }] }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Help">{() => <Text>Help screen</Text>}</Stack.Screen>
        <Stack.Screen name="Welcome" component={TolvaneWelcomeScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByText('Next')).toBeTruthy();

  const pager = screen.UNSAFE_getByType(FlatList);
  act(() => pager.props.onViewableItemsChanged({ viewableItems: [{ index: 1 }], changed: [] }));
  expect(await keyValue.get(key)).toBeNull();

  fireEvent.press(screen.getByText('Close'));
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Help'));
  expect(await keyValue.get(key)).toBe('true');
});

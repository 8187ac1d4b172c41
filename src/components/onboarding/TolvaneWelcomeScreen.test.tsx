import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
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
  await render(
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

  const [pager] = screen.container.queryAll(({ props }) => props.pagingEnabled);
  await fireEvent.layout(pager, { width: 400, height: 800 });
  await fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x: 400 } } });
  expect(await keyValue.get(key)).toBeNull();

  await fireEvent.press(screen.getByText('Close'));
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Help'));
  expect(await keyValue.get(key)).toBe('true');
});

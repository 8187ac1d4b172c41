/*
 * Tests when the disclaimers open by themselves, in a real stack navigator with an empty first
 * page that runs the hook. Each case stores a value under the hide key, sets the edition and reads
 * from the navigation ref which page is in front.
 */
import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { keyValue } from '@/platform/keyValue';
import { themeManager } from '@/theme/themeManager';
import { Disclaimers } from './Disclaimers';
import { runOfApp } from './hiddenDisclaimers';
import { useShowMirvoDisclaimers } from './useShowMirvoDisclaimers';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();

/**
 * The hook needs a focused page inside a navigator, and this is the least that gives it one.
 */
function Match() {
  useShowMirvoDisclaimers();
  return null;
}

const currentPage = () => navigation.getCurrentRoute()?.name;

// The flag lives in a module and outlasts an unmount, so one test would otherwise decide for the
// next.
beforeEach(() => {
  runOfApp.hasDecided = false;
});

async function open(stored: string, isMirvo = true) {
  await keyValue.set('mirvoDisclaimerHide', stored);
  jest.replaceProperty(themeManager, 'isMirvo', isMirvo);
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Match" component={Match} />
        <Stack.Screen name="MirvoDisclaimers" component={Disclaimers} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets the pending read of the storage settle, so that the navigation it leads to has happened
  // before the test looks.
  await act(async () => {});
}

it('shows the disclaimers once at each start, until the user has seen enough', async () => {
  await open('false');
  expect(currentPage()).toBe('MirvoDisclaimers');
  await act(async () => navigation.goBack());
  expect(currentPage()).toBe('Match');

  // A new mount in the same run: the flag is still set, so nothing opens although the stored value
  // is 'false'.
  await screen.unmount();
  await open('false');
  expect(currentPage()).toBe('Match');

  // The hook won't open the page again, so the test goes there itself to reach the button.
  await act(async () => navigation.dispatch(CommonActions.navigate('MirvoDisclaimers')));
  await act(async () => fireEvent.press(screen.getByText("Don't show again")));
  expect(currentPage()).toBe('Match');
  expect(await keyValue.get('mirvoDisclaimerHide')).toBe('true');
});

it.each([
  ['who has seen enough', 'true', true],
  ['of another edition', 'false', false],
])('leaves a user alone %s', async (_, stored, isMirvo) => {
  await open(stored, isMirvo);
  expect(currentPage()).toBe('Match');
});

/*
 * Checks when a modal layer inside nested tabs is drawn. The layer belongs to a tab of an inner
 * navigator, which is itself a tab of the outer one, and a stack around both can cover them with
 * another page. Both tab navigators use tabLayout, through which the selection reaches the layer.
 * Each case opens a page, looks for the layer, goes back and expects it again.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TransparentModal } from '@/ui/TransparentModal';
import { tabLayout } from './tabLayout';

const Stack = createNativeStackNavigator();
const MainTab = createBottomTabNavigator();
const CompareTab = createBottomTabNavigator();
const navigation = createNavigationContainerRef();

const Comparison = () => (
  <TransparentModal title="Actions" onClose={() => {}}>
    <Text>Find similar colors</Text>
  </TransparentModal>
);

const Empty = () => null;

const Compare = () => (
  <CompareTab.Navigator screenLayout={tabLayout}>
    <CompareTab.Screen name="Comparison" component={Comparison} />
    <CompareTab.Screen name="QualityControl" component={Empty} />
  </CompareTab.Navigator>
);

const Main = () => (
  <MainTab.Navigator screenLayout={tabLayout} screenOptions={{ freezeOnBlur: true }}>
    <MainTab.Screen name="Compare" component={Compare} />
    <MainTab.Screen name="ColorMatch" component={Empty} />
  </MainTab.Navigator>
);

/** A layer that is drawn lies above everything on phones, whether its page is hidden or not. */
const isLayerDrawn = () =>
  screen.queryByText('Find similar colors', { includeHiddenElements: true }) !== null;

// The last column tells whether the layer is still drawn once the page is open. Settings belongs
// to the stack, so opening it changes the selection in neither tab navigator, and the layer stays.
it.each([
  ['goes with its tab', 'ColorMatch', false],
  ['goes with a tab within its tab', 'QualityControl', false],
  ['stays below a page that covers its tab', 'Settings', true],
])('a layer %s, and is there again afterwards', async (_, page, isDrawn) => {
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Main" component={Main} />
        <Stack.Screen name="Settings" component={Empty} options={{ presentation: 'modal' }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(isLayerDrawn()).toBe(true);
  // The action carries a name only, so the navigator that has such a screen handles it: the inner
  // tabs, the outer tabs or the stack.
  await act(async () => navigation.dispatch(CommonActions.navigate(page)));
  expect(isLayerDrawn()).toBe(isDrawn);
  await act(async () => navigation.goBack());
  expect(isLayerDrawn()).toBe(true);
});

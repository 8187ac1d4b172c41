/*
 * Tests how pages register their menus for the header button. Each page has its own route key but
 * shares one navigation mock, so a mixed-up key would open the wrong menu or remove the wrong
 * entry.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { ActionMenu } from './ActionMenu';
import { menuCallbackStore } from './menuCallbackStore';
import { useActionMenuRef } from './useActionMenuRef';

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * It changes no route parameters, so handleShowMenu stays absent and the calls that it records are
 * the hook's own.
 */
const setParams = jest.fn();
const navigation = { setParams } as unknown as ComponentProps<typeof NavigationContext.Provider>['value'];

function Menu({ title, displayStyle }: { title: string; displayStyle: string }) {
  const [menu] = useActionMenuRef(displayStyle, undefined, title);
  return (
    <ActionMenu ref={menu}>
      <Text>{title}</Text>
    </ActionMenu>
  );
}

/**
 * The name doubles as the route key, under which the callback store files the menu.
 */
const Page = ({ name, displayStyle = 'menu' }: { name: string; displayStyle?: string }) => (
  <NavigationRouteContext.Provider value={{ key: name, name }}>
    <Menu title={`Menu of ${name}`} displayStyle={displayStyle} />
  </NavigationRouteContext.Provider>
);

it("gives the header button of each page that page's menu, as long as the page is there", async () => {
  const pages = (...names: string[]) => (
    <NavigationContext.Provider value={navigation}>
      {names.map((name) => (
        <Page key={name} name={name} />
      ))}
      <Page name="plain" displayStyle="buttons" />
    </NavigationContext.Provider>
  );
  const { rerender } = await render(pages('folder', 'color'));
  // One call for each of the two menu pages; the page with the "buttons" style neither announces
  // nor stores anything.
  expect(setParams.mock.calls).toEqual([[{ handleShowMenu: true }], [{ handleShowMenu: true }]]);
  expect(menuCallbackStore.get('plain')).toBeUndefined();

  await act(() => menuCallbackStore.get('color')?.());
  expect(screen.queryByText('Menu of folder')).toBeNull();
  screen.getByText('Menu of color');
  await act(() => menuCallbackStore.get('color')?.());
  // More than the 350 ms of the slide, after which the closed menu is unmounted.
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(screen.queryByText('Menu of color')).toBeNull();

  // Leaving out a page unmounts it, and its cleanup must remove its own entry only.
  await rerender(pages('folder'));
  expect(menuCallbackStore.get('color')).toBeUndefined();
  expect(menuCallbackStore.get('folder')).toBeDefined();
});

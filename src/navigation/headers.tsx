import type { ComponentType } from 'react';
import { strings } from '@/i18n/strings';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { themeProvider } from '@/theme/themeManager';
import { CloseNavButton } from '@/ui/header/CloseNavButton';
import { NavTextButton } from '@/ui/header/NavTextButton';
import {
  DefaultNavOptsWithMenu,
  modalNavOptsWithCancel,
  modalNavOptsWithClose,
  withTitle,
} from './headerOptions';
import { callParam, type HeaderOptions, type OptionsOf, paramsOf, type ScreenProps } from './route';
import { SearchNavBarIcon } from './SearchNavBarIcon';

type Title = string | ((props: ScreenProps) => string);
type More = HeaderOptions | ((props: Required<ScreenProps>) => HeaderOptions);

const read = (title: Title, props: ScreenProps) => (typeof title === 'function' ? title(props) : title);
const readMore = (more: More, props: Required<ScreenProps>) =>
  typeof more === 'function' ? more(props) : more;

/** No header: the screen is a stack with headers of its own, or a page without one. */
export const none: OptionsOf = () => ({ headerShown: false });

/** The stack's own back button. Titles are functions where they are translated: they are read when drawn. */
export const plain =
  (title: Title, more: More = {}): OptionsOf =>
  (props) => ({ ...withTitle(read(title, props)), ...readMore(more, props) });

export const close =
  (title: Title, more: More = {}): OptionsOf =>
  (props) => ({ ...modalNavOptsWithClose(props, read(title, props)), ...readMore(more, props) });

export const cancel =
  (title: Title, more: More = {}): OptionsOf =>
  (props) => ({ ...modalNavOptsWithCancel(props, read(title, props)), ...readMore(more, props) });

/** Only the buttons of the header lie over the page. */
export const buttonsOnly: HeaderOptions = {
  headerTransparent: true,
  headerBlurEffect: undefined,
  headerBackground: undefined,
  // Phones write the title of the route where nothing is drawn, and browsers an empty heading for an empty text.
  headerTitle: runsInBrowser ? () => null : '',
};

export const seeThrough: HeaderOptions = host.os === 'ios' ? buttonsOnly : {};

export const closeButtonAtLeft: HeaderOptions = { headerLeft: () => <CloseNavButton /> };

/** For pages that may be opened as the first one of their stack, which has no way back of its own. */
export const closeWhenFirst = ({ navigation, route }: Required<ScreenProps>): HeaderOptions =>
  navigation.getState().routes[0].key === route.key ? closeButtonAtLeft : {};

/** "Submit" calls what the screen has left under this parameter. */
export const submitButton =
  (param: string) =>
  (props: ScreenProps): HeaderOptions => ({
    headerRight: () => (
      <NavTextButton right title={strings.buttons.submit} onPress={() => callParam(props, param)} />
    ),
  });

/** The first page of a tab, with the side menu and the edition's own title. */
export const withMenu =
  (Title: ComponentType, more: HeaderOptions = {}): OptionsOf =>
  (props) => ({ ...DefaultNavOptsWithMenu(props), headerTitle: () => <Title />, ...more });

export const searchButton: HeaderOptions = { headerRight: () => <SearchNavBarIcon /> };

export const opaque = (
  backgroundColor: string = themeProvider.colors.navigation.background,
): HeaderOptions => ({
  headerTransparent: false,
  headerBackground: undefined,
  headerStyle: { backgroundColor },
});

/** For pages whose content follows a finger: sheets of iPhones would, too, and close. */
export const coversScreen: HeaderOptions = { presentation: 'fullScreenModal', gestureEnabled: false };

/** The text that a caller gave under this parameter, else another. */
export const textParam = (name: string, otherwise: () => string) => (props: ScreenProps) => {
  const value = paramsOf(props)[name];
  return typeof value === 'string' && value ? value : otherwise();
};

import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { CloseNavButton } from '@/ui/header/CloseNavButton';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { modalNavOptsWithCancel, modalNavOptsWithClose, withTitle } from '../headerOptions';
import { callParam, type HeaderOptions, type OptionsOf, type ScreenProps } from './route';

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
  headerTitle: '',
};

export const seeThrough: HeaderOptions = host.os === 'ios' ? buttonsOnly : {};

export const closeButtonAtLeft: HeaderOptions = { headerLeft: () => <CloseNavButton /> };

/** "Submit" calls what the screen has left under this parameter. */
export const submitButton =
  (param: string) =>
  (props: ScreenProps): HeaderOptions => ({
    headerRight: () => (
      <NavTextButton right title={strings.buttons.submit} onPress={() => callParam(props, param)} />
    ),
  });

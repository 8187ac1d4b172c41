/*
 * Renders the whole settings page for several editions and users and checks which of four telling
 * rows appear. The edition and the user are replaced on the shared objects for each case and put
 * back afterwards.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { initTranslations } from '@/i18n/translate';
import { themeManager } from '@/theme/themeManager';
import { SettingsPage } from './SettingsPage';

// The page is rendered without a navigator, where the real `useNavigation` would throw. No row is
// pressed, so an empty object is enough.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
}));

beforeAll(() => {
  initTranslations();
  joinApp();
});
afterEach(() => jest.restoreAllMocks());

const account = 'Manage Account';
const wifi = 'Sync Only on Wi-Fi';
const shutter = 'Ignore Shutter Closed Warnings';
const formula = '∆E Formula';

type Edition = 'isPelmont' | 'isDaxmoor' | 'isColorZephor';

// For Daxmoor the formula row is missing until `is_developer` is true, which brings back the
// colour section.
it.each<[string, Edition, { isAnonymous?: boolean; is_developer?: boolean }, string[]]>([
  ['an account', 'isColorZephor', {}, [account, wifi, shutter, formula]],
  ['nobody signed in', 'isColorZephor', { isAnonymous: true }, [shutter, formula]],
  ['Pelmont', 'isPelmont', {}, [account, wifi]],
  ['Daxmoor', 'isDaxmoor', {}, [wifi]],
  ['a developer of Daxmoor', 'isDaxmoor', { is_developer: true }, [wifi, formula]],
])('rows for %s', async (_, edition, { isAnonymous = false, is_developer = false }, expected) => {
  jest.replaceProperty(themeManager, edition, true);
  jest.spyOn(CurrentUser, 'isAnonymous', 'get').mockReturnValue(isAnonymous);
  jest.spyOn(CurrentUser, 'is_developer', 'get').mockReturnValue(is_developer);
  await render(
    <Provider store={store}>
      <SettingsPage />
    </Provider>,
  );
  // The page shows a loading view until the stored settings are there, and `queryByText` below
  // doesn't wait.
  await screen.findByText('General');
  // Keeps the order of this list, not that on the page, so the expected titles must follow it too.
  const shown = [account, wifi, shutter, formula].filter((title) => screen.queryByText(title));
  expect(shown).toEqual(expected);
});

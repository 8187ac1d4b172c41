/*
 * Declares the settings pages as one nested stack and gives each its header. The module
 * declaration tells the type checker which parameters a page takes, while `settingsRoutes` ties
 * the same names to screens at run time, so a new page needs an entry in both.
 */
import { AccountDetail } from '@/components/account/detail/AccountDetail';
import { changePassword, selectSubscription } from '@/components/account/routes';
import { strings } from '@/i18n/strings';
import { close, none, plain } from '@/navigation/headers';
import { nestedStack, type Routes } from '@/navigation/route';
import { ColorFormatScreen } from './colorFormat/ColorFormatScreen';
import { ProfilePickerScreen } from './profilePicker/ProfilePickerScreen';
import { SettingsPage } from './SettingsPage';
import type { SingleSelectionParams } from './selection/SingleSelectionParams';
import { SingleSelectionSetting } from './selection/SingleSelectionSetting';

/**
 * Merges into the shared `RouteParams`, which lets `navigate` calls elsewhere be checked against
 * these names.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /**
     * Names just the pages declared here; the account pages in the stack below are imported from
     * the account's own code.
     */
    Settings: StackOf<
      'SettingsPage' | 'SingleSelectionSetting' | 'ColorFormatScreen' | 'ProfilePickerScreen'
    >;
    SettingsPage: undefined;
    SingleSelectionSetting: SingleSelectionParams;
    ColorFormatScreen: undefined;
    /**
     * Carries no parameters, so nothing such as `onSelect` is handed over by navigation.
     */
    ProfilePickerScreen: undefined;
  }
}

/**
 * The titles are functions, read when a header asks for them. The outer entry takes `none`, since
 * the pages inside bring their own headers.
 */
export const settingsRoutes: Routes = {
  Settings: {
    screen: nestedStack({
      SettingsPage: { screen: SettingsPage, options: close(() => strings.settings.settings) },
      SingleSelectionSetting: { screen: SingleSelectionSetting },
      ColorFormatScreen: {
        screen: ColorFormatScreen,
        options: close(() => strings.settings.color_format),
      },
      ProfilePickerScreen: {
        screen: ProfilePickerScreen,
        options: plain(() => strings.settings.icc_profile),
      },
      AccountDetail: { screen: AccountDetail, options: plain(() => strings.page_titles.manage_account) },
      SelectSubscription: selectSubscription,
      ChangePassword: changePassword,
    }),
    options: none,
  },
};

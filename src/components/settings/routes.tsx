import { accountDetail, changePassword, selectSubscription } from '@/components/account/routes';
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close, none, plain } from '@/navigation/headers';
import { nestedStack, type Routes } from '@/navigation/route';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Settings: StackOf<
      'SettingsPage' | 'SingleSelectionSetting' | 'ColorFormatScreen' | 'ProfilePickerScreen'
    >;
    SettingsPage: undefined;
    SingleSelectionSetting: UnsettledParams;
    ColorFormatScreen: UnsettledParams;
    ProfilePickerScreen: UnsettledParams;
  }
}

export const settingsRoutes: Routes = {
  Settings: {
    screen: nestedStack({
      SettingsPage: { screen: coming('SettingsPage'), options: close(() => strings.settings.settings) },
      SingleSelectionSetting: { screen: coming('SingleSelectionSetting') },
      ColorFormatScreen: {
        screen: coming('ColorFormatScreen'),
        options: close(() => strings.settings.color_format),
      },
      ProfilePickerScreen: {
        screen: coming('ProfilePickerScreen'),
        options: plain(() => strings.settings.icc_profile),
      },
      AccountDetail: { screen: accountDetail, options: plain(() => strings.page_titles.manage_account) },
      SelectSubscription: selectSubscription,
      ChangePassword: changePassword,
    }),
    options: none,
  },
};

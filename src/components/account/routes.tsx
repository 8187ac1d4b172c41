/*
 * Declares the routes of sign-in, package choice and account detail, together with the params they
 * take. The module augmentation gives the names their types, option functions choose the header
 * when a page is shown, and nested stacks group the pages. `accountRoutes` is the table for the
 * app's navigator, while `selectSubscription` and `changePassword` are single entries that other
 * stacks can take in. One screen can thus stand in several stacks with a different header in each.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { strings } from '@/i18n/strings';
import { cancel, close, none, plain, searchButton } from '@/navigation/headers';
import {
  type HeaderOptions,
  nestedStack,
  type OptionsOf,
  paramsOf,
  type RouteEntry,
  type Routes,
} from '@/navigation/route';
import type { Navigator } from '@/navigation/topNavigator';
import { host } from '@/platform/host';
import { CreateAccountScreen } from './CreateAccountScreen';
import { AccountDetail } from './detail/AccountDetail';
import { LoginScreen } from './LoginScreen';
import { LoginWelcome } from './LoginWelcome';
import { ChangePasswordScreen } from './password/ChangePasswordScreen';
import { SelectSubscriptionScreen } from './SelectSubscriptionScreen';
import { PersonalizationSurveyScreen } from './survey/PersonalizationSurveyScreen';

/**
 * Merges into the interface that the module exports, so names and params are type-checked wherever
 * `RouteParams` is used. It leaves nothing at run time.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    LoginStack: StackOf<
      'LoginWelcome' | 'Login' | 'CreateAccount' | 'SelectSubscription' | 'PersonalizationSurvey'
    >;
    LoginWelcome: undefined;
    Login: undefined;
    CreateAccount: undefined;
    /**
     * One route serves both pages of the survey: without params, or without step 2, it is the
     * first page. The first page's answers travel to the second in `industry` and `industryOther`.
     */
    PersonalizationSurvey: { step?: 1 | 2; industry?: string; industryOther?: string } | undefined;
    SelectSubscription:
      | {
          /** Goes on in place of the screen's own way, which starts the app anew with the package. */
          handleSubscriptionSelected?: (navigation: Navigator, chosen: ProductSubscription) => void;
        }
      | undefined;
    /**
     * The outer and the inner route share the name `AccountDetail`: the outer one takes params
     * that choose a page within, the inner one takes none.
     */
    AccountDetail:
      | NavigatorScreenParams<
          { AccountDetail: undefined } & Pick<RouteParams, 'SelectSubscription' | 'ChangePassword'>
        >
      | undefined;
    ChangePassword: undefined;
  }
}

/** A guest can go back to the app. */
const welcomeOptions: OptionsOf = (props) =>
  (props.navigation.canGoBack() ? close : plain)(() => strings.page_titles.login)(props);

/**
 * A function and not a text, so the title is read from `strings` when a header is built instead of
 * once at import.
 */
const selectPackage = () => strings.user_profile.select_package;

/** After a cancelled download there is no other page. */
const packageOptions: OptionsOf = (props) =>
  (props.navigation.canGoBack() ? cancel : plain)(selectPackage, searchButton)(props);

/** On iPhones two stacks that change their modal pages in one step lose some, so these are cards there. */
const modalOnAndroid: HeaderOptions = host.os === 'android' ? { presentation: 'modal' } : {};

/** The next ones also stand in stacks of other features. */
export const selectSubscription: RouteEntry = {
  screen: SelectSubscriptionScreen,
  options: close(selectPackage, searchButton),
};
export const changePassword: RouteEntry = {
  screen: ChangePasswordScreen,
  options: plain(() => strings.user_profile.change_password),
};

/** Everything between the start of the app and an account with a package. */
const LoginStack = nestedStack({
  LoginWelcome: { screen: LoginWelcome, options: welcomeOptions },
  Login: {
    screen: LoginScreen,
    options: plain((props) =>
      paramsOf(props).isResettingPassword ? strings.page_titles.reset_password : strings.page_titles.login,
    ),
  },
  CreateAccount: {
    screen: CreateAccountScreen,
    options: plain(() => strings.user_profile.create_user_account_header),
  },
  SelectSubscription: {
    screen: SelectSubscriptionScreen,
    options: close(selectPackage, { ...searchButton, ...modalOnAndroid }),
  },
  PersonalizationSurvey: {
    screen: PersonalizationSurveyScreen,
    options: plain(
      () => strings.personalization_survey.nav_title,
      (props) =>
        paramsOf(props).step === 2
          ? {}
          : { headerLeft: () => null, headerBackVisible: false, gestureEnabled: false },
    ),
  },
});

/**
 * The two nested stacks take `none` because their pages bring headers of their own.
 * `SelectSubscription` is in both of them and also here, where its header depends on whether there
 * is a page to go back to.
 */
export const accountRoutes: Routes = {
  LoginStack: { screen: LoginStack, options: none },
  SelectSubscription: { screen: SelectSubscriptionScreen, options: packageOptions },
  AccountDetail: {
    screen: nestedStack(
      {
        AccountDetail: { screen: AccountDetail, options: close(() => strings.page_titles.account_details) },
        SelectSubscription: selectSubscription,
        ChangePassword: {
          screen: ChangePasswordScreen,
          options: close(() => strings.user_profile.change_password),
        },
      },
      modalOnAndroid,
    ),
    options: none,
  },
};

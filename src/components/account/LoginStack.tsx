/*
 * Declares the routes that lead from the welcome page through sign-in or account creation to the
 * choice of a package, each with its screen and header options. The title of Login is worked out
 * from the route's params: LoginScreen sets isResettingPassword there, and while it is unset or
 * false the ordinary login title stands.
 */
import { strings } from '@/i18n/strings';
import { SearchNavBarIcon } from '@/navigation/menu/SearchNavBarIcon';
import { close, plain } from '@/navigation/routes/headers';
import { nestedStack, paramsOf } from '@/navigation/routes/route';
import { CreateAccountScreen } from './CreateAccountScreen';
import { LoginScreen } from './LoginScreen';
import { LoginWelcome } from './LoginWelcome';
import { SelectSubscriptionScreen } from './SelectSubscriptionScreen';

/** Everything between the start of the app and an account with a package. */
export const LoginStack = nestedStack({
  LoginWelcome: { screen: LoginWelcome, options: plain(() => strings.page_titles.login) },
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
    options: close(() => strings.user_profile.select_package, {
      presentation: 'modal',
      headerRight: () => <SearchNavBarIcon />,
    }),
  },
});

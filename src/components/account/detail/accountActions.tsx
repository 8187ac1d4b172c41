/*
 * Builds the account page's menu from the user's state, the theme's auth options and the caller's
 * handlers. Each entry is guarded by its own condition and collapses to `false` where that fails,
 * so the list has a fixed order and length and whoever renders it has to skip the gaps. The last
 * place is always filled, by signing in for an anonymous user and by signing out for anybody else.
 * Nothing is kept between calls, so a change in the user or in the sync shows once the function is
 * called again.
 */
import type { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { openSignIn } from '@/navigation/signInOffer';
import { themeManager, themeProvider } from '@/theme/themeManager';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import {
  ChangePasswordIcon,
  ChangeSubscriptionIcon,
  DeleteIcon,
  DetailIcon,
  LogoutIcon,
  SyncIcon,
} from '@/ui/icons/IconSet';
import { sendVerificationMail } from './sendVerificationMail';

interface Handlers {
  isSyncing: boolean;
  syncProgress?: string;
  sync: () => void;
  changePackage: () => void;
  changePassword: () => void;
  deleteAccount: () => void;
  signOut: () => void;
}

/**
 * Taken from the hook's return type, so a field renamed there fails to compile here, while a
 * caller can still pass a plain object with just these five.
 */
type User = Pick<
  ReturnType<typeof useCurrentUser>,
  'isUsingAnonymousEmail' | 'isAnonymous' | 'subscriptions' | 'hasLibraryManagerAccess' | 'user'
>;

/** What the user can do with the account. One that the app made by itself has neither password nor synced data. */
export function accountActions(user: User, handlers: Handlers): (ActionItem | false)[] {
  const { isSyncing, syncProgress, sync, changePackage, changePassword, deleteAccount, signOut } = handlers;
  // A theme without auth options leaves both flags undefined, which disables nothing.
  const { disableForgotPassword, disableAccountCreation } = themeProvider.options.auth ?? {};
  const hasAddress = !user.isUsingAnonymousEmail;
  const texts = strings.user_profile;
  // Counts the press before it runs the action, so an action that throws or leaves the page has
  // been counted. The action's result is dropped: a promise is not awaited here.
  const tracked = (buttonId: string, action: () => unknown) => () => {
    appTracker.trackButtonPress(buttonId);
    action();
  };

  // A guest without subscriptions, with both anonymous flags set, gets five times `false` and then
  // `signIn`. The check for `=== false` matters for `verify`: a user not loaded yet, or one
  // without that field, is not asked to verify.
  return [
    !themeManager.isNorvette &&
      user.subscriptions.length > 0 && {
        key: 'package',
        title: texts.change_package,
        icon: ChangeSubscriptionIcon,
        onPress: changePackage,
      },
    hasAddress &&
      !disableForgotPassword && {
        key: 'password',
        title: texts.change_password,
        icon: ChangePasswordIcon,
        onPress: changePassword,
      },
    hasAddress && {
      key: 'sync',
      title: isSyncing ? texts.syncing : texts.sync_now,
      subTitle: syncProgress,
      icon: SyncIcon,
      onPress: sync,
    },
    hasAddress &&
      !user.hasLibraryManagerAccess &&
      !disableAccountCreation && {
        key: 'delete',
        title: texts.delete_my_account,
        icon: <DeleteIcon />,
        onPress: tracked('Account-DeleteAccount', deleteAccount),
      },
    !user.isAnonymous &&
      user.user?.is_email_verified === false && {
        key: 'verify',
        title: texts.verify_account,
        icon: DetailIcon,
        onPress: sendVerificationMail,
      },
    user.isAnonymous
      ? {
          key: 'signIn',
          title: texts.log_in_or_create_account,
          icon: LogoutIcon,
          onPress: tracked('Account-LoginOrCreateAccount', openSignIn),
        }
      : {
          key: 'signOut',
          title: texts.logout,
          icon: LogoutIcon,
          onPress: tracked('Account-Logout', signOut),
        },
  ];
}

/*
 * Shows the account page once the profile has been refreshed or the wait for it has run out. The
 * hooks hold the state of syncing, deletion and sign-out; accountActions turns the user and these
 * handlers into the rows of the action list. Deletion first opens a dialog, and while it or a
 * sign-out runs, a busy layer is shown. The package part and the account card depend on the
 * edition and on the kind of account.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { waitAtMost } from '@/lib/waitAtMost';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { ActionList } from '@/ui/actionMenu/ActionList';
import { ActionRow } from '@/ui/actionMenu/ActionRow';
import { BannerLogo } from '@/ui/BannerLogo';
import { BusyLayer } from '@/ui/BusyLayer';
import { ChangeSubscriptionIcon } from '@/ui/icons/IconSet';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { PackagePreview } from '@/ui/PackagePreview';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { refreshProfile } from '../refreshProfile';
import { AccountCard } from './AccountCard';
import { accountActions } from './accountActions';
import { DeleteAccountDialog } from './DeleteAccountDialog';
import { signOut } from './signOut';
import { useDeleteAccount } from './useDeleteAccount';
import { useManualSync } from './useManualSync';
import { useSyncProgress } from './useSyncProgress';

/** Who is signed in with which package, and everything that can be done with the account. */
export function AccountDetail() {
  const navigation = useNavigation();
  const user = useCurrentUser();
  const isLoaded = useFreshProfile();
  const { isSyncing, sync } = useManualSync();
  const syncProgress = useSyncProgress();
  const deletion = useDeleteAccount();
  const { isBusy: isSigningOut, oneAtATime } = useOneAtATime();

  // The early returns come after all hooks, since React needs the same hooks in the same order on
  // every render. Until the profile is loaded there is a loading view; a loaded account without a
  // user or an active package gets an empty page, and the code below can rely on both.
  if (!isLoaded) return <PageLoadingView />;
  const { active_subscription: activePackage } = user;
  if (!user.user || !activePackage) return <OuterWrapper />;

  // Passes no handler, so SelectSubscriptionScreen follows its own way and starts again at the
  // auth check after a choice.
  const changePackage = () => navigation.navigate('SelectSubscription');
  const actions = accountActions(user, {
    isSyncing,
    syncProgress,
    sync,
    changePackage,
    changePassword: () => navigation.navigate('ChangePassword'),
    deleteAccount: deletion.ask,
    // Hands over the oneAtATime of this component, which ties the sign-out to isSigningOut and
    // thereby to the busy layer below.
    signOut: () => void signOut(oneAtATime),
  });
  // The package row and the extra row for isNorvette open the same screen. An account with an
  // anonymous email gets no card, as that address isn't one the user would know. The whole
  // deletion object is spread into the dialog, so its field names must match the dialog's props.
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView>
        <BannerLogo useSplashColor style={styles.logo} />
        {!themeManager.isPelmont && (
          <>
            <SectionHeader align="left" title={strings.user_profile.package} />
            <View style={styles.card}>
              <PackagePreview showImage packageInfo={activePackage} onPress={changePackage} />
            </View>
            {themeManager.isNorvette && (
              <ActionRow
                item={{
                  key: 'packages',
                  title: strings.user_profile.available_app_packages,
                  icon: ChangeSubscriptionIcon,
                  onPress: changePackage,
                }}
              />
            )}
          </>
        )}
        {!user.isUsingAnonymousEmail && <AccountCard nickname={user.user.nickname} email={user.email} />}
        <SectionHeader align="left" title={strings.common.actions_header} />
        <ActionList actions={actions} />
      </AppScrollView>
      {deletion.isAsking && <DeleteAccountDialog {...deletion} />}
      {(deletion.isRunning || isSigningOut) && <BusyLayer />}
    </OuterWrapper>
  );
}

/**
 * Upper limit for the loading view: a refresh that takes 8 seconds no longer holds the page back
 * after 5.
 */
const longestWaitMs = 5000;

/** Whether the account can be shown. What the phone knows of it will do when the service is slow. */
function useFreshProfile(): boolean {
  // Starts as false and is set once per mount. Only a result of exactly false keeps the loading
  // view; true and undefined both count as loaded.
  const [isLoaded, setLoaded] = useState(false);
  useEffect(() => {
    appTracker.trackScreenView('AccountDetail');
    void waitAtMost(longestWaitMs, refreshProfile()).then((isSignedIn) => setLoaded(isSignedIn !== false));
  }, []);
  return isLoaded;
}

const styles = StyleSheet.create({
  logo: {
    width: '100%',
    height: verticalScale(110),
    paddingHorizontal: scale(24),
    paddingVertical: verticalScale(12),
  },
  card: { paddingHorizontal: scale(14), paddingVertical: verticalScale(12) },
});

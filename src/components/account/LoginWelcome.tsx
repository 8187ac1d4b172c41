/*
 * Offers the ways into the app: creating an account, logging in or going on anonymously. The first
 * two check the network and then open their own screens, while the anonymous way makes the account
 * right here and hands over to navigationService. That way runs through oneAtATime, whose isBusy
 * disables the other account buttons meanwhile. On mount, a legacy sign-in can also open Login
 * without a tap.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { Alerts } from '@/app/alerts/Alerts';
import { useAppDims } from '@/app/hooks/storeHooks';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { useInitialAppLinkURL } from '@/navigation/useInitialAppLinkURL';
import { network } from '@/platform/network';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { SecondarySolidButton } from '@/ui/buttons/SecondarySolidButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Hideable } from '@/ui/Hideable';
import { Text } from '@/ui/text/Text';
import { hasLegacySignIn } from './legacySignIn';
import { SignInPage } from './SignInPage';
import { useGoOnBehindQuestion } from './useGoOnBehindQuestion';

const showNoNetwork = () => Alerts.InternetConnectionRequiredAlert.show(() => {});

/**
 * The QuestionAnswer route takes a list, so the one question is wrapped in an array of a single
 * entry.
 */
function whyIsAccountRequired(): void {
  const { why_is_account_required: question, why_is_account_required_explanation: answer } =
    strings.user_profile;
  navigationService.navigate({ routeName: 'QuestionAnswer', params: { qa: [{ question, answer }] } });
}

async function openLegacySignIn(): Promise<void> {
  if (await hasLegacySignIn()) navigationService.navigate({ routeName: 'Login' });
}

/** Where the app opens for everybody who isn't signed in. */
export function LoginWelcome() {
  useInitialAppLinkURL();
  useGoOnBehindQuestion();
  // The empty list runs this once per mount, so coming back to a page that stayed mounted doesn't
  // open Login again. The void matters: React would take a returned promise for a cleanup
  // function.
  useEffect(() => void openLegacySignIn(), []);

  const { isBusy, oneAtATime } = useOneAtATime();
  const navigation = useNavigation<{
    navigate(routeName: string): void;
    canGoBack(): boolean;
    goBack(): void;
  }>();
  const { height } = useAppDims();
  // May be undefined, hence the optional access below. Without it the create button shows, since
  // nothing disables it, and anonymous use counts as not allowed.
  const { auth } = themeProvider.options;
  const { contentSubtle } = themeProvider.colors.primary;
  const subtle = { size: themeProvider.textSizes.medium, textStyle: { color: contentSubtle } };

  // Asks for the network state at each press instead of keeping it, so a user who has just gone
  // online can simply press again.
  async function openOnline(routeName: 'CreateAccount' | 'Login') {
    if ((await network.state()).isConnected) navigation.navigate(routeName);
    else showNoNetwork();
  }

  // A session that is already anonymous is reused, so that no second account is made; the user
  // goes back to where they came from or, with no page below, through the auth check.
  async function goAnonymous() {
    if (CurrentUser.isAuthed && CurrentUser.isAnonymous) {
      // A library that doesn't start leads here too, with no page below.
      if (navigation.canGoBack()) navigation.goBack();
      else navigationService.resetToAuthCheckScreen();
      return;
    }
    // The try holds nothing but the creation of the account, so an error from the tracking or
    // navigation below isn't shown as a missing network. Any failure of the creation itself gets
    // the network alert and leaves the user on this page.
    try {
      await cas.createAnonymousAccount();
    } catch {
      showNoNetwork();
      return;
    }
    // Counted after the creation has succeeded, and thus neither for a failed attempt nor for a
    // reused session.
    appTracker.newAnonAccount();
    await navigationService.proceedAfterAuth(CurrentUser);
  }

  // The skip link and the explanation hang on the same flag with opposite sense: where anonymous
  // use is allowed the explanation is hidden, and where it isn't the skip link is.
  return (
    <SignInPage logoHeight={0.33 * height}>
      <Text center large color={contentSubtle} style={styles.prompt}>
        {strings.user_profile.login_prompt}
      </Text>
      <View style={styles.buttons}>
        {!auth?.disableAccountCreation && (
          <SolidButton disabled={isBusy} onPress={() => void openOnline('CreateAccount')}>
            {strings.user_profile.create_account_quillet_cloud}
          </SolidButton>
        )}
        <SecondarySolidButton disabled={isBusy} loading={isBusy} onPress={() => void openOnline('Login')}>
          {strings.user_profile.log_in_with_quillet_cloud}
        </SecondarySolidButton>
        <Hideable hidden={[!auth?.allowAnonymousUsers, isBusy]}>
          <PlainButton {...subtle} onPress={() => void oneAtATime(goAnonymous)}>
            {strings.user_profile.skip_account_creation}
          </PlainButton>
        </Hideable>
        <Hideable hidden={Boolean(auth?.allowAnonymousUsers)}>
          <PlainButton {...subtle} onPress={whyIsAccountRequired}>
            {strings.user_profile.why_is_account_required}
          </PlainButton>
        </Hideable>
      </View>
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  prompt: { width: '85%', marginTop: verticalScale(20) },
  buttons: { width: '80%', maxWidth: scale(550), marginTop: verticalScale(24), gap: verticalScale(12) },
});

import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import type { RouteParams } from '@/navigation/RouteParams';
import { themeProvider } from '@/theme/themeManager';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { OnboardingPager } from './pager/OnboardingPager';
import { Wrapper } from './Wrapper';

/** Some editions introduce themselves before their getting-started pages. */
async function shouldShowPreOnboarding(): Promise<boolean> {
  const { preOnboarding, shouldShowPreOnboarding: isWanted } = themeProvider.options;
  return preOnboarding !== undefined && (!isWanted || (await isWanted().catch(() => false)));
}

/** Stands between signing in and the main tabs, and can be read again from the help page. */
export function Onboarding({ route }: { route: { params?: RouteParams['Onboarding'] } }) {
  const navigation = useNavigation();
  const onCompleteAction = route.params?.onCompleteAction;

  useEffect(() => {
    void shouldShowPreOnboarding().then((isWanted) => {
      if (isWanted && navigation.isFocused()) navigation.navigate('PreOnboarding');
    });
  }, [navigation]);

  async function complete() {
    CurrentUser.hasCompletedGettingStarted = true;
    CurrentUser.lastSeenUpdateAppUpdatedNotice = 1;
    await CurrentUser.save();
    if (onCompleteAction !== 'goBack') navigationService.resetNavTo('Main');
    else if (navigation.isFocused()) navigation.goBack();
  }

  return (
    <OuterWrapper withHeaderInset>
      <Wrapper>
        <OnboardingPager />
        <FloatingActionBar buttons={[{ label: strings.common.continue, onPress: () => void complete() }]} />
      </Wrapper>
    </OuterWrapper>
  );
}

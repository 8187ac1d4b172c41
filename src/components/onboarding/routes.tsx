import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { cancel, close, none, plain } from '@/navigation/headers';
import { callParam, type Routes } from '@/navigation/route';
import { themeProvider } from '@/theme/themeManager';
import { CloseNavButton } from '@/ui/header/CloseNavButton';
import { Onboarding } from './Onboarding';
import { TolvaneWelcomeScreen } from './TolvaneWelcomeScreen';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    PreOnboarding: undefined;
    Onboarding: { onCompleteAction?: 'resetToMain' } | undefined;
    QuestionAnswer: { qa: { question: string; answer: string }[] };
    UpdateSplash: UnsettledParams;
  }
}

export const onboardingRoutes: Routes = {
  PreOnboarding: {
    screen: () => (themeProvider.options.preOnboarding ? <TolvaneWelcomeScreen /> : null),
    options: none,
  },
  Onboarding: { screen: Onboarding, options: plain(() => strings.page_titles.getting_started) },
  QuestionAnswer: { screen: coming('QuestionAnswer'), options: cancel(() => strings.page_titles.help) },
  UpdateSplash: {
    screen: coming('UpdateSplash'),
    options: close(
      () => strings.page_titles.release_notes,
      (props) => ({
        headerLeft: () => (
          <CloseNavButton
            onPress={() => {
              props.navigation.goBack();
              callParam(props, 'onUpdateSplashDismiss');
            }}
          />
        ),
      }),
    ),
  },
};

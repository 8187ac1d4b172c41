/*
 * Registers the onboarding screens with their headers and declares which params each of them
 * takes. The titles are passed as functions, so a string is looked up when the header asks for it
 * and not when this module loads.
 */
import { strings } from '@/i18n/strings';
import { cancel, close, closeButtonAtLeft, none, plain } from '@/navigation/headers';
import { callParam, paramsOf, type Routes } from '@/navigation/route';
import { CloseNavButton } from '@/ui/header/CloseNavButton';
import { Onboarding } from './Onboarding';
import { PreOnboarding } from './PreOnboarding';
import { QuestionAnswer } from './QuestionAnswer';
import type { Notes } from './releaseNotes/Notes';
import { ReleaseNotes } from './releaseNotes/ReleaseNotes';

/**
 * Merges these entries into the shared RouteParams interface, so that the params are typed by
 * route name.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    PreOnboarding: undefined;
    Onboarding:
      | { onCompleteAction?: 'goBack' | 'resetToMain'; gettingStartedShowClose?: boolean }
      | undefined;
    QuestionAnswer: { qa: { question: string; answer: string }[] };
    /**
     * ReleaseNotes and the header below look these params up by name, so a renamed one has to
     * change there too.
     */
    UpdateSplash: { notes: Notes; onUpdateSplashDismiss?: () => void };
  }
}

export const onboardingRoutes: Routes = {
  PreOnboarding: { screen: PreOnboarding, options: none },
  Onboarding: {
    screen: Onboarding,
    options: plain(
      () => strings.page_titles.getting_started,
      (props) =>
        paramsOf(props).gettingStartedShowClose === true ? closeButtonAtLeft : { headerLeft: () => null },
    ),
  },
  QuestionAnswer: { screen: QuestionAnswer, options: cancel(() => strings.page_titles.help) },
  UpdateSplash: {
    screen: ReleaseNotes,
    options: close(
      () => strings.page_titles.release_notes,
      (props) => ({
        // Does the same as the close button at the foot of ReleaseNotes: back first, then the
        // callback. Both have to stay in step, or the callback would depend on how the user
        // leaves.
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

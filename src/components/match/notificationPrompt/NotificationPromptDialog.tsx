/*
 * Asks the user to allow notices when the match page has focus and checkEligibility names a
 * variant. The fresh variant leads to the system's question, the settings variant to the system
 * settings, and each answer is stored through promptState, which decides when the question may
 * return. The component draws nothing itself: it runs the check in an effect and shows a native
 * alert.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSessionMetrics } from '@/app/hooks/storeHooks';
import { fetchAppReviewState } from '@/app/review/appReviewState';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import { links } from '@/platform/links';
import { push } from '@/platform/push';
import { themeProvider } from '@/theme/themeManager';
import { checkEligibility, type PromptVariant } from './checkEligibility';
import { markOsPromptShown, markPromptAccepted, markPromptDeclined, markPromptShown } from './promptState';

const countLaunches = async () => (await fetchAppReviewState()).app_launches;

/**
 * The system question is noted before it is asked, so if the app is closed during it, the next
 * prompt leads to the settings. A refusal also counts as a decline and starts the week of rest.
 */
async function turnOn() {
  appTracker.onButtonClick('notification_prompt_accepted');
  await markOsPromptShown();
  if (await push.requestPermission(true)) {
    await markPromptAccepted();
    appTracker.onButtonClick('notification_permission_granted');
  } else {
    await markPromptDeclined(await countLaunches());
    appTracker.onButtonClick('notification_permission_denied');
  }
}

/**
 * Stored as a decline because the outcome in the settings isn't known here. Once notices are
 * allowed there, hasPermission ends the asking.
 */
async function openSettings() {
  appTracker.onButtonClick('notification_prompt_open_settings');
  await markPromptDeclined(await countLaunches());
  await links.openSettings();
}

async function decline() {
  await markPromptDeclined(await countLaunches());
  appTracker.onButtonClick('notification_prompt_declined');
}

/** The answer holds for this time even when it can't be kept. */
const ending = (handle: () => Promise<void>) => () => void handle().catch(() => {});

function show(variant: PromptVariant) {
  const texts = strings.notifications;
  const notNow = { text: texts.not_now, onPress: ending(decline) };
  if (variant === 'fresh') {
    dialogs.alert(texts.prompt_title, texts.prompt_description, [
      notNow,
      { text: texts.turn_on, onPress: ending(turnOn) },
    ]);
  } else {
    dialogs.alert(texts.settings_prompt_title, texts.settings_prompt_description, [
      notNow,
      { text: texts.open_settings, onPress: ending(openSettings) },
    ]);
  }
  // Not awaited, so an answer may be stored first. Neither is lost, since the updates run in turn
  // and this one leaves declinedCount alone.
  void countLaunches()
    .then(markPromptShown)
    .catch(() => {});
  appTracker.onButtonClick('notification_prompt_shown', { variant });
}

/** Asks for leave to send notices, in editions that have any to send. */
export const NotificationPromptDialog = () => (themeProvider.options.oneSignalAppId ? <Prompt /> : null);

function Prompt() {
  const isFocused = useIsFocused();
  const { product_view_count, inspection_count } = useSessionMetrics();
  // Set only when the alert is really shown, so a check that yields null can be repeated as the
  // counts grow, but one mount asks at most once.
  const wasShown = useRef(false);

  useEffect(() => {
    if (!isFocused || wasShown.current) return;
    let isOutdated = false;
    checkEligibility(product_view_count, inspection_count).then(
      (variant) => {
        if (isOutdated || !variant) return;
        wasShown.current = true;
        show(variant);
      },
      // Tried again on the way back to this page.
      () => {},
    );
    // A check still running when the page loses focus or a count changes must not open an alert;
    // the next run makes its own.
    return () => {
      isOutdated = true;
    };
  }, [isFocused, product_view_count, inspection_count]);
  return null;
}

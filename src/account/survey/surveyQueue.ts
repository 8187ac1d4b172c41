/*
 * Connects the survey queue with the key-value store and with whoever is signed in when the queue
 * asks. The account it hands out remembers the identity it began with, and its callbacks compare
 * that with the present one before they send, save or track.
 */
import { appTracker } from '@/app/tracking/appTracker';
import { keyValue } from '@/platform/keyValue';
import { CurrentUser } from '../CurrentUser';
import { config } from '../config';
import { fetchOptions } from '../httpClient/requestHeaders';
import { deliverSurvey } from './deliverSurvey';
import { OnboardingSurveyQueue, type SurveyAccount } from './OnboardingSurveyQueue';

/**
 * A new session token or another server counts as a change too, even with the same address.
 */
const identity = () =>
  JSON.stringify([
    CurrentUser.email?.toLowerCase(),
    CurrentUser.session_token,
    config.platform_id,
    config.server.me,
  ]);

/** The signed-in account. What belongs to it must not reach the next one. */
function currentAccount(): SurveyAccount | undefined {
  const { session_token } = CurrentUser;
  const email = CurrentUser.email?.toLowerCase();
  if (!email || !session_token) return undefined;
  const profileUrl = config.server.me;
  const began = identity();
  const isCurrent = () => identity() === began;
  const headers = async () => (await fetchOptions(CurrentUser, { method: 'GET' })).headers;
  // The key leaves out the session token, so waiting answers are found again after a new sign-in.
  return {
    key: [
      'onboarding-survey',
      encodeURIComponent(profileUrl),
      config.platform_id,
      encodeURIComponent(email),
    ].join(':'),
    send: (submission) => deliverSurvey(submission, { email, profileUrl, headers, isCurrent }),
    async saved({ extras }) {
      if (!isCurrent() || !CurrentUser.user) return;
      CurrentUser.user = { ...CurrentUser.user, extras };
      await CurrentUser.save();
    },
    track: (progress) => isCurrent() && appTracker.trackOnboardingSurvey(progress),
  };
}

export const onboardingSurveyQueue = new OnboardingSurveyQueue(keyValue, currentAccount);

import { cas } from '@/account/cas';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { Alerts } from '@/app/alerts/Alerts';
import { navigationService } from '@/navigation/navigationService';

/** Asks for news of the account. Answers false when the session has ended and the user is led to the login. */
export async function refreshProfile(): Promise<boolean> {
  try {
    await cas.fetchProfile();
  } catch (failure) {
    const isSignedOut = failure instanceof RequestFailure && failure.isInvalidSession;
    if (isSignedOut && !failure.handledInvalidSession) {
      Alerts.InvalidSession.show(() => navigationService.resetToAuthCheckScreen());
      return false;
    }
  }
  return true;
}

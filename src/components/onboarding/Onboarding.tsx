import { CurrentUser } from '@/account/CurrentUser';
import { ComingPage } from '@/navigation/ComingPage';
import { navigationService } from '@/navigation/navigationService';

/** Stands between signing in and the main tabs. */
export function Onboarding() {
  async function complete() {
    CurrentUser.hasCompletedGettingStarted = true;
    await CurrentUser.save();
    navigationService.resetNavTo('Main');
  }
  return <ComingPage text="A short tour of the app will stand here." onContinue={() => void complete()} />;
}

import { useEffect, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { waitAtMost } from '@/lib/waitAtMost';
import { navigationService } from '@/navigation/navigationService';
import { isDaxmoor } from '@/theme/identity';
import { AppNavigation } from './AppNavigation';
import { BannerScreen } from './BannerScreen';
import { BaseApp } from './BaseApp';
import { navigationContainer } from './navigationContainer';
import { restoreUser } from './restoreUser';

navigationService.setTopLevelNavigator(navigationContainer);

const longestWaitMs = 5000;

/** A service that takes too long leaves the user at the sign-in. Its answer then still leads on. */
async function createOwnAccount() {
  let isLate = false;
  const created = cas.createAnonymousAccount().then(() => {
    if (isLate) navigationService.resetToAuthCheckScreen();
  });
  await waitAtMost(longestWaitMs, created).catch(() => {});
  isLate = true;
}

/** The navigation may only show once it is known who is signed in. */
async function prepareUser() {
  await restoreUser();
  // This edition has no sign-in: everybody gets an account of their own.
  if (isDaxmoor() && !CurrentUser.isAuthed) await createOwnAccount();
}

export function App() {
  const [isUserKnown, setIsUserKnown] = useState(false);
  useEffect(() => {
    void prepareUser().then(() => setIsUserKnown(true));
  }, []);
  return <BaseApp Navigation={isUserKnown ? AppNavigation : BannerScreen} />;
}

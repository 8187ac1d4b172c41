import { useEffect, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { isDaxmoor } from '@/theme/identity';
import { AppNavigation } from './AppNavigation';
import { BannerScreen } from './BannerScreen';
import { BaseApp } from './BaseApp';
import { restoreUser } from './restoreUser';

/** The navigation may only show once it is known who is signed in. */
async function prepareUser() {
  await restoreUser();
  // This edition has no sign-in: everybody gets an account of their own.
  if (isDaxmoor() && !CurrentUser.isAuthed) await cas.createAnonymousAccount().catch(() => {});
}

export function App() {
  const [isUserKnown, setIsUserKnown] = useState(false);
  useEffect(() => {
    void prepareUser().then(() => setIsUserKnown(true));
  }, []);
  return <BaseApp Navigation={isUserKnown ? AppNavigation : BannerScreen} />;
}

/*
 * Shows the login form until a login is held in state, then the scan page. The login outlives the
 * page in secure storage: it is read back on mount, written on login and removed on logout. Route
 * params carry a logout callback and a flag that says whether there is anyone to log out.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { Alerts } from '@/app/alerts/Alerts';
import { useIgnoredDeviceButton } from '@/instrument/scanning/useIgnoredDeviceButton';
import { secure } from '@/platform/secure';
import { ChromaCheckerLogin } from './ChromaCheckerLogin';
import { ChromaCheckerScan } from './ChromaCheckerScan';
import type { ChromaCheckerCredentials } from './envelope';
import { parseCredentials } from './parseCredentials';

const loginKey = 'chromaCheckerAuth';

/** Measures prints for an outside service, once its operator has logged in. */
export function ChromaCheckerMain() {
  const navigation = useNavigation();
  const [auth, setAuth] = useState<ChromaCheckerCredentials>();
  useIgnoredDeviceButton();

  // An effect event, so the effect below can publish it without listing it as a dependency.
  const logOut = useEffectEvent(() => {
    secure.remove(loginKey).catch(Alerts.NotSaved.show);
    setAuth(undefined);
  });
  useEffect(() => {
    navigation.setParams({ chromaCheckerLogout: () => logOut() });
    // The stored login only fills an empty state, so one typed while storage is still being read
    // wins.
    secure.get(loginKey).then(
      (text) => setAuth((current) => current ?? parseCredentials(text, CurrentUser.email)),
      () => {}, // Who can't be read logs in again.
    );
  }, [navigation]);
  const isLoggedIn = auth !== undefined;
  useEffect(() => navigation.setParams({ showLogout: isLoggedIn }), [navigation, isLoggedIn]);

  function logIn(credentials: ChromaCheckerCredentials) {
    // The owner lets parseCredentials turn the login down for another user of the app.
    const login = JSON.stringify({ ...credentials, owner: CurrentUser.email });
    secure.set(loginKey, login).catch(Alerts.NotSaved.show);
    setAuth(credentials);
  }

  return auth ? <ChromaCheckerScan auth={auth} /> : <ChromaCheckerLogin onAuthSuccess={logIn} />;
}

import { appEnvironment } from '../environment';
import type { UserSnapshot } from '../state/slices/userInfo';
import { useRootState } from './useRootState';

type User = ReturnType<typeof appEnvironment>['currentUser'];

let shown: { snapshot: UserSnapshot | null; user: User } | undefined;

/**
 * The account is one object for good, and React Compiler keeps what a view has worked out from the same object. So
 * each change gives it a new face.
 */
function userOf(snapshot: UserSnapshot | null): User {
  if (shown?.snapshot !== snapshot) shown = { snapshot, user: new Proxy(appEnvironment().currentUser, {}) };
  return shown.user;
}

/** The signed-in account; the view is drawn again whenever it changes. */
export const useCurrentUser = () => userOf(useRootState(({ userInfo }) => userInfo.user));

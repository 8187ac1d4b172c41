import { cas } from '@/account/cas';

let restored: ReturnType<typeof cas.loadUser> | undefined;

/** The user of the last run; two steps of the start wait for it. */
export const restoreUser = () => {
  restored ??= cas.loadUser();
  return restored;
};

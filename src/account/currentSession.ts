/** The time from one sign-in to the next, or to the sign-out. */
export interface Session {
  /** Whether an answer that was asked for in this session still concerns whoever uses the app now. */
  isCurrent(): boolean;
}

function newSession(): Session {
  const session = { isCurrent: () => session === current };
  return session;
}

let current = newSession();

/**
 * Take it before waiting for anything that belongs to an account, and ask it afterwards:
 *
 *     const session = currentSession();
 *     const answer = await request();
 *     if (!session.isCurrent()) return;
 */
export const currentSession = (): Session => current;

/** Each attempt to sign in begins one, and so does signing out: what was asked before counts no more. */
export function beginSession(): Session {
  current = newSession();
  return current;
}

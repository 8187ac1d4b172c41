/** The time from one sign-in to the next, or to the sign-out. */
export interface Session {
  /** Whether an answer that was asked for in this session still concerns whoever uses the app now. */
  isCurrent(): boolean;
}

function sequence() {
  let current = next();
  function next(): Session {
    const session = { isCurrent: () => session === current };
    return session;
  }
  return {
    current: () => current,
    begin(): Session {
      current = next();
      return current;
    },
  };
}

const sessions = sequence();
const attempts = sequence();

/**
 * Take it before waiting for anything that belongs to an account, and ask it afterwards:
 *
 *     const session = currentSession();
 *     const answer = await request();
 *     if (!session.isCurrent()) return;
 */
export const currentSession = sessions.current;

/** Each sign-in begins one, and so does signing out: what was asked before counts no more. */
export const beginSession = sessions.begin;

/** An attempt to sign in. Whoever is signed in stays so until it succeeds, and only the latest one counts. */
export const beginSignIn = attempts.begin;

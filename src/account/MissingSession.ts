/**
 * The answer to a sign-in opens no session, so it isn't the account service's own: a network's log-in page, say, which
 * comes with status 200 too.
 */
export class MissingSession extends Error {
  override readonly name = 'MissingSession';
}

/** What a write fails with while the account's database is closed or can't be opened. */
export class NoDatabase extends Error {
  constructor(cause?: unknown) {
    super("The account's database is not open", { cause });
  }
}

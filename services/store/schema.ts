/** Tables of one set of services. Times are ms since 1970; texts named after JSON hold it. */
const firstTables = `
  CREATE TABLE IF NOT EXISTS accounts (
    email TEXT PRIMARY KEY NOT NULL,
    password_hash TEXT,
    legacy_token TEXT,
    profile_json TEXT NOT NULL,
    features_json TEXT NOT NULL DEFAULT '[]',
    cloud_access TEXT NOT NULL DEFAULT 'none',
    awaits_verification INTEGER NOT NULL DEFAULT 0,
    has_platform_packages INTEGER NOT NULL DEFAULT 1);

  -- Only the hash of a token is known. Ended sessions stay, so that the app can learn why they ended.
  CREATE TABLE IF NOT EXISTS sessions (
    token_hash TEXT PRIMARY KEY NOT NULL,
    email TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    platform_id TEXT NOT NULL,
    device TEXT NOT NULL,
    has_ended INTEGER NOT NULL DEFAULT 0,
    end_reason TEXT);
  CREATE INDEX IF NOT EXISTS sessions_by_account ON sessions (email);

  -- Numbers of packages per account. Phones keep data under them, so they never change.
  CREATE TABLE IF NOT EXISTS package_records (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    email TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    package_id INTEGER NOT NULL,
    is_own INTEGER NOT NULL DEFAULT 0,
    UNIQUE (email, package_id));

  CREATE TABLE IF NOT EXISTS made_packages (package_id INTEGER PRIMARY KEY, name TEXT NOT NULL);

  CREATE TABLE IF NOT EXISTS mailed_secrets (
    email TEXT NOT NULL, purpose TEXT NOT NULL,
    secret_hash TEXT NOT NULL, expires_at INTEGER NOT NULL, wrong_tries INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (email, purpose));
  CREATE TABLE IF NOT EXISTS attempts (email TEXT NOT NULL, kind TEXT NOT NULL, at INTEGER NOT NULL);

  CREATE TABLE IF NOT EXISTS mails (
    id INTEGER PRIMARY KEY AUTOINCREMENT, at INTEGER NOT NULL,
    sender TEXT NOT NULL, recipients TEXT NOT NULL, bcc TEXT, subject TEXT NOT NULL, body TEXT NOT NULL, code TEXT);

  CREATE TABLE IF NOT EXISTS events (
    id INTEGER PRIMARY KEY AUTOINCREMENT, at INTEGER NOT NULL, kind TEXT NOT NULL, record_json TEXT NOT NULL);

  -- Every stored record, with what searches ask for. Quality control shares its documents between accounts.
  CREATE TABLE IF NOT EXISTS documents (
    collection TEXT NOT NULL,
    id TEXT NOT NULL,
    account TEXT NOT NULL REFERENCES accounts (email) ON DELETE CASCADE,
    created_at INTEGER NOT NULL,
    updated_at INTEGER NOT NULL,
    locally_created_at INTEGER,
    is_deleted INTEGER NOT NULL,
    folder_id TEXT, job_id TEXT, run_id TEXT,
    has_sense_values INTEGER,
    owner TEXT,
    record_json TEXT NOT NULL,
    PRIMARY KEY (collection, id, account));
  CREATE INDEX IF NOT EXISTS documents_by_change ON documents
    (account, collection, updated_at, created_at, locally_created_at, has_sense_values, id);
  CREATE INDEX IF NOT EXISTS documents_by_job ON documents (job_id, collection) WHERE job_id IS NOT NULL;

  -- Who may use a document of quality control. Entries that were taken away stay with the time of that.
  CREATE TABLE IF NOT EXISTS members (
    collection TEXT NOT NULL, document_id TEXT NOT NULL, email TEXT NOT NULL, role TEXT NOT NULL,
    status TEXT NOT NULL, given_at INTEGER NOT NULL, revoked_at INTEGER,
    PRIMARY KEY (collection, document_id, email, role));
  CREATE INDEX IF NOT EXISTS members_by_email ON members (email, collection);

  CREATE TABLE IF NOT EXISTS shared_links (
    id TEXT NOT NULL, kind TEXT NOT NULL,
    account TEXT REFERENCES accounts (email) ON DELETE CASCADE,
    content_json TEXT NOT NULL,
    PRIMARY KEY (id, kind));

  CREATE TABLE IF NOT EXISTS uploads (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    key TEXT NOT NULL UNIQUE,
    account TEXT NOT NULL REFERENCES accounts (email) ON DELETE CASCADE,
    type TEXT NOT NULL, disposition TEXT);

  CREATE TABLE IF NOT EXISTS clock (last_stamp INTEGER NOT NULL);
`;

/** Remembers which seeds the data came with, so that later ones can be added to it. */
const seeds = `
  CREATE TABLE seeds (name TEXT PRIMARY KEY NOT NULL);
  INSERT INTO seeds
    SELECT value FROM json_each('["accounts", "shared content", "shared job"]')
    WHERE EXISTS (SELECT 1 FROM accounts)`;

/** Products that teams measure together. Removed products stay, so that phones learn of it. */
const colorLibrary = `
  CREATE TABLE library_groups (
    id TEXT PRIMARY KEY NOT NULL, name TEXT NOT NULL, owner TEXT NOT NULL,
    created_at INTEGER NOT NULL, updated_at INTEGER NOT NULL);
  CREATE TABLE library_members (
    group_id TEXT NOT NULL REFERENCES library_groups ON DELETE CASCADE, email TEXT NOT NULL,
    PRIMARY KEY (group_id, email));
  CREATE TABLE library_products (
    id TEXT PRIMARY KEY NOT NULL,
    group_id TEXT NOT NULL REFERENCES library_groups ON DELETE CASCADE,
    number INTEGER NOT NULL,
    created_at INTEGER NOT NULL, updated_at INTEGER NOT NULL, is_deleted INTEGER NOT NULL DEFAULT 0,
    colors_json TEXT NOT NULL DEFAULT '[]');
  CREATE INDEX library_products_by_change ON library_products (group_id, is_deleted, updated_at, id);`;

/**
 * Adds the id to the index by job, which firstTables made without it. Changing the text there
 * would not reach a data folder that already ran that step, so the index is dropped and made anew
 * here; the rows stay untouched. The drop relies on firstTables having run before. All missing
 * steps run in one transaction, so a failure can't leave the tables without the index. The
 * conditions keep out rows that name no job or run, and the last index holds jobs alone. None of
 * these begins with the account, so they also serve a search across accounts.
 */
const jobIndexes = `
  DROP INDEX documents_by_job;
  CREATE INDEX documents_by_job ON documents (job_id, collection, id) WHERE job_id IS NOT NULL;
  CREATE INDEX documents_by_run ON documents (run_id, collection, id) WHERE run_id IS NOT NULL;
  CREATE INDEX jobs_by_owner ON documents (owner, id) WHERE collection = 'jobs';`;

/** See `clock.ts`. */
const pauses = `
  CREATE TABLE pauses (id TEXT PRIMARY KEY NOT NULL, began_at INTEGER NOT NULL, ended_at INTEGER NOT NULL);`;

/**
 * Serves the search for the contents of one folder: account and collection come first, as
 * ownDocuments fixes both, then the folder. saveDocument fills folder_id from the record's
 * paletteID and leaves it null without one; such rows are not in the index, so a search for
 * documents without a folder gets no help from it. A new data file begins at user_version 0, runs
 * all six steps and ends at 6, while one that stands at 5 runs this step alone. For that count to
 * hold, entries of the list must keep their places.
 */
const folderIndex = `
  CREATE INDEX documents_by_folder ON documents (account, collection, folder_id, id) WHERE folder_id IS NOT NULL;`;

/** What has made the tables, oldest first. A change is one more entry at the end: a data folder gets those it lacks. */
export const schemaSteps = [firstTables, seeds, colorLibrary, jobIndexes, pauses, folderIndex];

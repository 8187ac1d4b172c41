import { CurrentUser } from '@/account/CurrentUser';
import { QCTable } from '@/datastore/qcTables/QCTable';
import { normalEmail } from '../AccountWork';
import { repairOnce } from './repairOnce';

const isUser = "coalesce(owner, '') = ?1 COLLATE NOCASE";

const claimParts = `UPDATE ${QCTable.jobSteps} SET isSynced = 0, owner = ?1
  WHERE (isSynced != 0 OR NOT ${isUser}) AND jobUUID IN
    (SELECT uuid FROM ${QCTable.jobs} WHERE isDeleted = 0 AND coalesce(parentUUID, '') != '' AND ${isUser})`;

/** Earlier versions of the app left the parts of a copied job to the owner of the original, and never uploaded them. */
export async function healCopiedJobStepsOnce(): Promise<void> {
  const email = CurrentUser.email?.trim() ?? '';
  await repairOnce(
    `qc_copied_step_heal_v1-${normalEmail(email)}`,
    async ({ store }) => void (await store.db?.run(claimParts, [email])),
    () => String(Date.now()),
  );
}

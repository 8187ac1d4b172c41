/*
 * Offers ways to complete or discard unfinished runs, some at once and some behind a question. The
 * confirm functions put up an alert through ask, and only its second button starts the mutation.
 * Both mutations end in afterMutation, which reports a failed store and then reloads.
 */
import { AlertManager } from '@/app/alerts/AlertManager';
import { Alerts } from '@/app/alerts/Alerts';
import { strings } from '@/i18n/strings';
import { completeJobRuns, type UnfinishedRun } from '@/qc/sharing/unfinishedRuns';
import { QCData } from '@/qc/store/QCData';

/** Completes and discards runs that were left open. */
export function useTidyRuns(reload: () => Promise<void>) {
  async function afterMutation(isStored: boolean) {
    if (!isStored) Alerts.GeneralError.show();
    // Runs after a false result too, so the caller's view is refreshed whether or not the change
    // was stored. A mutation that rejects never gets this far.
    await reload();
  }
  const completeRuns = async (entries: readonly UnfinishedRun[]) =>
    afterMutation(await completeJobRuns(QCData.qcStore, entries));
  const discardRuns = async (entries: readonly UnfinishedRun[]) =>
    afterMutation(await QCData.qcStore.discardJobRuns(entries.map(({ run }) => run)));

  const { quality_control: texts, buttons } = strings;
  // The title doubles as the label of the confirming button. Nothing waits for the promise of
  // work.
  const ask = (title: string, body: string, style: 'default' | 'destructive', work: () => Promise<void>) =>
    AlertManager.showAlert(title, body, [
      { text: buttons.cancel, style: 'cancel' },
      { text: title, style, onPress: () => void work() },
    ]);
  return {
    completeRuns,
    confirmCompleteAll: (entries: readonly UnfinishedRun[]) =>
      ask(
        texts.complete_all_runs,
        texts.complete_all_runs_confirm_body({ count: entries.length }),
        'default',
        () => completeRuns(entries),
      ),
    confirmDiscardAllMissing: (entries: readonly UnfinishedRun[]) =>
      ask(
        texts.discard_all_missing_scans,
        texts.discard_unfinished_runs_confirm_body({ count: entries.length }),
        'destructive',
        () => discardRuns(entries),
      ),
    confirmDiscard: (entry: UnfinishedRun) =>
      ask(texts.discard_run, texts.discard_run_confirm_body, 'destructive', () => discardRuns([entry])),
  };
}

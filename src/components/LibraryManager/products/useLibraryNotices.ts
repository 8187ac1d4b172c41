import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { helpers } from '@/i18n/helpers';
import { strings } from '@/i18n/strings';
import type { OpenLibrary } from './OpenLibrary';

/** Tells the user when other devices change or remove the library that is open. */
export function useLibraryNotices(library: OpenLibrary, group: ProductGroup): void {
  const navigation = useNavigation();
  useEffect(() => {
    let isOpen = true;
    /** By its new name; nothing while the user needn't be asked. */
    let changedLibrary: string | undefined;
    async function tell() {
      const latest = await LibraryDataStore.getProductGroup(group.dbid);
      if (!isOpen) return;
      if (!latest) {
        stopListening();
        AlertManager.showAlertInTurn(strings.common.warning, helpers.product_library_deleted(group.name), [
          // The settings may lie above the page.
          {
            text: strings.buttons.ok,
            onPress: () => navigation.dispatch(StackActions.popTo('ProductGroups')),
          },
        ]);
      } else if (!AlertManager.isShowing && latest.updated_at !== group.updated_at) {
        // The colleague goes on while the question waits for its answer, however long.
        changedLibrary = latest.name;
        ask();
      }
    }
    /** What is measured is stored on top of the changes anyway, so whoever measures isn't disturbed. */
    function ask() {
      if (!changedLibrary || library.snapshot().selection) return;
      const message = helpers.product_library_changes_message(changedLibrary);
      changedLibrary = undefined;
      AlertManager.showAlert(strings.common.warning, message, [
        { text: strings.buttons.yes, onPress: () => void library.ask() },
        { text: strings.buttons.cancel, style: 'cancel' },
      ]);
    }
    const stopAsking = library.subscribe(ask);
    const stop = QPSyncMan.Instance.emitter.on('pub_sub_notification', ({ id }) => {
      // The next notice asks the store again.
      if (id === group.dbid) tell().catch(() => {});
    });
    function stopListening() {
      isOpen = false;
      stopAsking();
      stop();
    }
    return stopListening;
  }, [library, group, navigation]);
}

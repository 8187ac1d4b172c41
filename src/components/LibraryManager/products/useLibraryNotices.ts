import { useNavigation } from '@react-navigation/native';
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
    async function tell() {
      const latest = await LibraryDataStore.getProductGroup(group.dbid);
      if (!isOpen) return;
      const { warning } = strings.common;
      const { ok, yes, cancel } = strings.buttons;
      if (!latest) {
        stopListening();
        AlertManager.showAlertInTurn(warning, helpers.product_library_deleted(group.name), [
          { text: ok, onPress: () => navigation.goBack() },
        ]);
      } else if (!AlertManager.isShowing && latest.updated_at !== group.updated_at) {
        // The colleague goes on while the question waits for its answer, however long.
        AlertManager.showAlert(warning, helpers.product_library_changes_message(latest.name), [
          { text: yes, onPress: () => void library.ask() },
          { text: cancel, style: 'cancel' },
        ]);
      }
    }
    const stop = QPSyncMan.Instance.emitter.on('pub_sub_notification', ({ id }) => {
      // The next notice asks the store again.
      if (id === group.dbid) tell().catch(() => {});
    });
    function stopListening() {
      isOpen = false;
      stop();
    }
    return stopListening;
  }, [library, group, navigation]);
}

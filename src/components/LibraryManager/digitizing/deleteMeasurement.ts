/*
 * Asks for confirmation and then clears one instrument model's measurement from the chosen colour.
 * The change goes through the library's save, and a sync starts only after that has succeeded; a
 * failure is shown to the user instead.
 */
import { Alerts } from '@/app/alerts/Alerts';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { helpers } from '@/i18n/helpers';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { dialogs } from '@/platform/dialogs';
import type { OpenLibrary } from '../products/OpenLibrary';

/** Asks whether to remove what the connected instrument has measured of the chosen colour. */
export function deleteMeasurement(library: OpenLibrary, group: ProductGroup): void {
  // Fixed before the question is asked, so the answer applies to the colour that the dialog names
  // even if the choice changes meanwhile.
  const { target } = library;
  if (!target) return;

  async function remove() {
    // Read on confirmation, not before. If the instrument has disconnected by then, nothing is
    // deleted.
    const model = ConnectionManager.connectedDevice?.model;
    if (!target || !model) return;
    try {
      await library.save(target, (detail) => detail.clearMeasurementForDeviceModel(model));
      void QPSyncMan.Instance.startSync();
    } catch {
      Alerts.GeneralError.show();
    }
  }

  const { delete_measurement_dialog_title } = strings.library_manager;
  dialogs.alert(
    delete_measurement_dialog_title,
    helpers.confirm_measurement_deletion(target.product.name(), group.name),
    [
      { text: strings.buttons.cancel, style: 'cancel' },
      { text: strings.buttons.delete, style: 'destructive', onPress: () => void remove() },
    ],
    { cancelable: false },
  );
}

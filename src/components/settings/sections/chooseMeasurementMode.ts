/*
 * Decides whether a newly picked measurement mode may be stored, and stores it. A mode that the
 * searched colour has no data for is refused outright; one that the connected instrument lacks is
 * put to the user; any other is stored directly. The boolean answer tells the list screen whether
 * to move its mark.
 */
import { SettingsManager } from '@/app/settings/SettingsManager';
import { store } from '@/app/state/store';
import type { MeasurementMode } from '@/color-science/MeasurementMode';
import { strings } from '@/i18n/strings';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { dialogs } from '@/platform/dialogs';
import { changeSetting } from '../changeSetting';

const storeMode = (mode: MeasurementMode) =>
  changeSetting('MeasurementMode', mode, SettingsManager.setMeasurementMode);

/**
 * Answers without waiting for the dialog to be closed, as there is nothing to decide. The literal
 * type `false` lets the caller return the result directly.
 */
function refuse(mode: MeasurementMode, currentMode: MeasurementMode): false {
  const { search_mode_unavailable_title, search_mode_unavailable_message } = strings.measurement_mode;
  dialogs.alert(search_mode_unavailable_title, search_mode_unavailable_message({ mode, currentMode }), [
    { text: strings.buttons.ok },
  ]);
  return false;
}

/** Answers once the user has decided and the mode is stored. */
const askToSwitch = (mode: MeasurementMode) =>
  new Promise<boolean>((resolve) => {
    const { mode_not_supported_title, mode_not_supported_message, switch_anyway } = strings.measurement_mode;
    // Not cancelable, because only the buttons settle the promise: a dialog dismissed in another
    // way would leave the list waiting.
    dialogs.alert(
      mode_not_supported_title,
      mode_not_supported_message({ mode }),
      [
        { text: strings.buttons.cancel, style: 'cancel', onPress: () => resolve(false) },
        { text: switch_anyway, onPress: () => void storeMode(mode).then(() => resolve(true)) },
      ],
      { cancelable: false },
    );
  });

/** `false` when the mode stays as it was: the colour being searched, or the user, is against the new one. */
export async function chooseMeasurementMode(mode: MeasurementMode): Promise<boolean> {
  const { currentSearchWrapper } = store.getState().productSearch;
  // Comes before the instrument check, so "switch anyway" is never offered for a mode the search
  // can't use. Without a current search this check is skipped.
  if (
    currentSearchWrapper &&
    !MeasurementModeManager.wrapperSupportsMeasurementMode(currentSearchWrapper, mode)
  ) {
    // The message names the first mode that the colour does support, or the store's current mode
    // when that list is empty.
    const [supported] = MeasurementModeManager.supportedMeasurementmodesForWrapper(currentSearchWrapper);
    return refuse(mode, supported ?? store.getState().colorNotation.measurementMode);
  }
  if (!MeasurementModeManager.isModeSupportedByConnectedDevice(mode)) return askToSwitch(mode);
  await storeMode(mode);
  return true;
}

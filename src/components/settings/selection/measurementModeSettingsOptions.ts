/*
 * Builds the params for the list in which the measurement mode is chosen. The available modes are
 * asked for at each call, so the list fits the moment it is opened, and a mode's value doubles as
 * its title.
 */
import type { MeasurementMode } from '@/color-science/MeasurementMode';
import { strings } from '@/i18n/strings';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import type { SelectionRow, SingleSelectionParams } from './SingleSelectionParams';

interface MeasurementModeChoice {
  measurementMode: MeasurementMode;
  onPress(row: SelectionRow<MeasurementMode>): unknown;
}

export const measurementModeSettingsOptions = ({
  measurementMode,
  onPress,
}: MeasurementModeChoice): SingleSelectionParams<MeasurementMode> => ({
  title: strings.settings.measurement_mode,
  footer: strings.settings.measurement_mode_desc,
  data: MeasurementModeManager.getAvailableMeasurementModes().map((mode) => ({
    id: mode,
    title: mode,
    selected: mode === measurementMode,
  })),
  onPressItem: onPress,
});

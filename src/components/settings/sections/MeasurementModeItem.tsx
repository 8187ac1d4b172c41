/*
 * Shows the current measurement mode as a settings row and opens a list to pick another. The row
 * can be pressed only while more than one mode is available; with one or none it gets no press
 * handler. A picked mode goes through `chooseMeasurementMode`, and the row's text follows the
 * store.
 */
import { useNavigation } from '@react-navigation/native';
import { useMeasurementMode } from '@/app/hooks/storeHooks';
import { useRootState } from '@/app/hooks/useRootState';
import { strings } from '@/i18n/strings';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { SettingsItem } from '../rows/SettingsItem';
import { measurementModeSettingsOptions } from '../selection/measurementModeSettingsOptions';
import { chooseMeasurementMode } from './chooseMeasurementMode';

export function MeasurementModeItem() {
  const navigation = useNavigation();
  const measurementMode = useMeasurementMode();
  // The modes follow the connected instrument, which the store tells of.
  const hasChoice = useRootState(() => MeasurementModeManager.getAvailableMeasurementModes().length > 1);

  const choose = () =>
    navigation.navigate(
      'SingleSelectionSetting',
      measurementModeSettingsOptions({
        measurementMode,
        // The promise has to be returned: the list awaits it, and a `false` in it leaves the old
        // mark standing.
        onPress: ({ id }) => chooseMeasurementMode(id),
      }),
    );

  return (
    <SettingsItem
      title={strings.settings.measurement_mode}
      desc={strings.settings.measurement_mode_desc}
      text={measurementMode}
      onPress={hasChoice ? choose : undefined}
    />
  );
}

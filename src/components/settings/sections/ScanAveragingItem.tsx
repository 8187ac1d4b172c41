/*
 * Shows the scan averaging mode as a settings row and opens a list of the modes to change it. A
 * mode is identified by its `count`, which serves as row id, as stored value and for finding the
 * title. A stored count that matches none of the modes leaves the row without a text.
 */
import { useNavigation } from '@react-navigation/native';
import { useScanAveragingMode } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { averagingModes } from '@/components/scanning/averaging/averagingModes';
import { strings } from '@/i18n/strings';
import { changeSetting } from '../changeSetting';
import { SettingsItem } from '../rows/SettingsItem';

export function ScanAveragingItem() {
  const navigation = useNavigation();
  const mode = useScanAveragingMode();
  const texts = strings.scan_averaging;
  const modes = averagingModes();

  const choose = () =>
    navigation.navigate('SingleSelectionSetting', {
      title: texts.settings_mode_label,
      footer: texts.popover_description,
      data: modes.map(({ count, title, subtitle }) => ({
        id: count,
        title,
        desc: subtitle,
        selected: count === mode,
      })),
      // `void` drops the promise, so the list gets `undefined`, not `false`, and marks the row
      // without waiting for the setting to be stored. `Number` is needed because row ids are typed
      // as text or number.
      onPressItem: ({ id }) =>
        void changeSetting('scan_averaging_mode', Number(id), SettingsManager.setScanAveragingMode),
    });

  return (
    <SettingsItem
      title={texts.settings_mode_label}
      desc={texts.settings_description}
      text={modes.find(({ count }) => count === mode)?.title}
      onPress={choose}
    />
  );
}

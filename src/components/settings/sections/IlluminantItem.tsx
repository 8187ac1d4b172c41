import { useNavigation } from '@react-navigation/native';
import { useHardwareMode, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { strings } from '@/i18n/strings';
import { changeSetting } from '../changeSetting';
import { SettingsItem } from '../rows/SettingsItem';
import { illuminantDescription, illuminantSettingsOptions } from '../selection/illuminantSettingsOptions';

export function IlluminantItem() {
  const navigation = useNavigation();
  const [illuminantMode] = useIlluminantAndObserver();
  const hardwareMode = useHardwareMode();
  const options = illuminantSettingsOptions({
    illuminantMode,
    hardwareMode,
    onPress: ({ id }) => void changeSetting('Illuminant', id, SettingsManager.setIlluminant),
  });
  return (
    <SettingsItem
      title={strings.settings.std_illuminant}
      desc={illuminantDescription(hardwareMode)}
      text={illuminantMode}
      onPress={() => navigation.navigate('SingleSelectionSetting', options)}
    />
  );
}

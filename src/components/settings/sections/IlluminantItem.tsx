/*
 * Shows the present illuminant and leads to the selection page. The options, with the current
 * choice and the callback that stores a new one, are made elsewhere and handed over as route
 * parameters.
 */
import { useNavigation } from '@react-navigation/native';
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { strings } from '@/i18n/strings';
import { changeSetting } from '../changeSetting';
import { SettingsItem } from '../rows/SettingsItem';
import { illuminantDescription, illuminantSettingsOptions } from '../selection/illuminantSettingsOptions';

export function IlluminantItem() {
  const navigation = useNavigation();
  const [illuminantMode] = useIlluminantAndObserver();
  // Built anew at each rendering, so a tap passes on options that match the value shown.
  const options = illuminantSettingsOptions({
    illuminantMode,
    // Not awaited: the page needn't wait until the setting is stored.
    onPress: ({ id }) => void changeSetting('Illuminant', id, SettingsManager.setIlluminant),
  });
  return (
    <SettingsItem
      title={strings.settings.std_illuminant}
      desc={illuminantDescription()}
      text={illuminantMode}
      onPress={() => navigation.navigate('SingleSelectionSetting', options)}
    />
  );
}

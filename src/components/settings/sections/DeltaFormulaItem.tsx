/*
 * Shows the present colour difference formula and opens the shared selection page to change it.
 * The page gets the list and a callback as parameters; the callback stores the choice, and
 * `useDeltaEType` then brings the new value back to this row.
 */
import { useNavigation } from '@react-navigation/native';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import { strings } from '@/i18n/strings';
import { themeManager } from '@/theme/themeManager';
import { changeSetting } from '../changeSetting';
import { SettingsItem } from '../rows/SettingsItem';

/**
 * Worked out once, when the module loads. The order here is the order on the page.
 */
const offered: DeltaFormula[] = themeManager.isPelmont
  ? ['de_2000', 'de_76']
  : ['de_2000', 'de_ok', 'de_cmc_21', 'de_cmc_11', 'de_94_gfx', 'de_94_textiles', 'de_76'];

/** The formula by which colours are told apart. */
export function DeltaFormulaItem() {
  const navigation = useNavigation();
  const current = useDeltaEType();
  const { delta_e_type, delta_e_type_desc } = strings.settings;

  // The list is built at the tap, so `selected` marks the formula in use at that moment.
  const choose = () =>
    navigation.navigate('SingleSelectionSetting', {
      title: delta_e_type,
      footer: delta_e_type_desc,
      data: offered.map((id) => ({
        id,
        title: ColorDelta.displayName(id) + (id === 'de_2000' ? ' (Default)' : ''),
        selected: id === current,
      })),
      // The page hands back a general id, which is turned into text and then by
      // `ColorDelta.translate` into the value to store. The promise is returned to the page and
      // not dropped.
      onPressItem: ({ id }) =>
        changeSetting('delta_e', ColorDelta.translate(String(id)), SettingsManager.setColorDifferenceType),
    });

  return (
    <SettingsItem
      title={delta_e_type}
      desc={delta_e_type_desc}
      text={ColorDelta.displayName(current)}
      onPress={choose}
    />
  );
}

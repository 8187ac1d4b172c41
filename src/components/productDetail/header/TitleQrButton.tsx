/*
 * Draws an icon button that opens the PelmontExactMatch screen with the wrapper as its parameter.
 * It appears only in the Color Zephor edition and for a wrapper that passes
 * isTolvaneFormulationScan, and renders nothing otherwise, so the banner can place it beside its
 * title without a check.
 */
import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { strings } from '@/i18n/strings';
import { Misc } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';

/** Leads from a scan that can be mixed as a custom paint to the code for the store. */
export function TitleQrButton({ wrapper, color }: { wrapper: ColorWrapper; color: string }) {
  // Called before the early return, since hooks must run in the same order on each render even if
  // the wrapper changes.
  const navigation = useNavigation();
  // The edition is tested first, so elsewhere the wrapper is not examined.
  if (!themeManager.isColorZephor || !isTolvaneFormulationScan(wrapper)) return null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={strings.color_zephor_tolvane.view_tolvane_qr}
      hitSlop={scale(8)}
      onPress={() =>
        navigation.navigate('PelmontExactMatch', { screen: 'PelmontExactMatchMain', params: { wrapper } })
      }
      style={styles.button}
    >
      <Image source={Misc.customMatchTabIcon} tintColor={color} resizeMode="contain" style={styles.icon} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: scale(14) },
  icon: { width: scale(30), height: scale(30) },
});

import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { SavedProductIcon } from '@/components/productViews/SavedProductIcon';
import { useIsSaved } from '@/datastore/hooks/useIsSaved';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { useProductHandleSave } from '../actions/useProductHandleSave';

interface TopBannerActionsProps {
  wrapper: ColorWrapper;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The quickest way to save a colour, upon its banner. */
export function TopBannerActions({ wrapper, containerStyle }: TopBannerActionsProps) {
  const { conHex } = useProductColor(wrapper);
  const isSaved = useIsSaved(wrapper);
  const save = useProductHandleSave(wrapper, { eventName: 'ProductActions-QuickSave' });
  if (themeManager.isKelvor || themeManager.isPelmont) return null;
  return (
    <View style={[styles.row, containerStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={strings.products.save_to_folder}
        accessibilityState={{ selected: isSaved }}
        hitSlop={scale(8)}
        onPress={save}
      >
        <SavedProductIcon filled={isSaved} size={scale(28)} color={conHex} />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', right: scale(12), flexDirection: 'row', gap: scale(12) },
});

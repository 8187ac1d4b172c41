/*
 * Draws the checkbox row that selects or deselects the loaded records. It keeps no state:
 * useEditControls holds the flag and changes the selection in onChange.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Checkbox } from '@/ui/buttons/Checkbox';

interface ItemsSelectorProps {
  isAllSelected: boolean;
  onChange: (isAllSelected: boolean) => void;
}

/**
 * The label names what a press will do, not the present state, so a ticked box offers to deselect.
 */
export const ItemsSelector = ({ isAllSelected, onChange }: ItemsSelectorProps) => (
  <View style={[styles.bar, { borderBottomColor: themeProvider.colors.primary.border }]}>
    <Checkbox
      height={12}
      selected={isAllSelected}
      onCheckChanged={onChange}
      text={isAllSelected ? strings.common.deselect_all : strings.common.select_all}
      containerProps={{ style: styles.checkbox, alignItems: 'center', justifyContent: 'flex-start' }}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: { width: '100%', borderBottomWidth: StyleSheet.hairlineWidth },
  checkbox: { minHeight: verticalScale(44), paddingHorizontal: scale(14) },
});

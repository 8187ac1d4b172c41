/*
 * Shows the name and notes of a folder as two controlled fields. It holds no state: the parent
 * keeps both texts and gets each keystroke through setName and setNotes. With autoFocusName the
 * name field takes the focus when it appears, which EditPaletteDetails asks for with new folders.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { POTextInput } from './POTextInput';

interface SavedFolderDetailsFormProps {
  name: string;
  setName: (text: string) => void;
  notes: string;
  setNotes: (text: string) => void;
  autoFocusName?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export const SavedFolderDetailsForm = (props: SavedFolderDetailsFormProps) => (
  <View style={[styles.form, props.containerStyle]}>
    <POTextInput
      label={strings.palettes.folder_name}
      value={props.name}
      onChangeText={props.setName}
      autoFocus={props.autoFocusName}
    />
    <POTextInput
      multiline
      label={strings.pelmont.notes_label}
      placeholder={strings.pelmont.notes_placeholder}
      value={props.notes}
      onChangeText={props.setNotes}
    />
  </View>
);

const styles = StyleSheet.create({ form: { gap: verticalScale(14) } });

/*
 * Shows the text fields for a colour or picture and keeps none of the texts itself. The parent
 * owns the details object; each keystroke hands it a whole new object through onChange, and the
 * fields show the result at the next render. The name goes through ColorNameInput, which checks
 * its characters, the rest straight into POTextInput.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ItemDetails } from '@/datastore/records/itemDetails';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { ColorNameInput } from './ColorNameInput';
import { POTextInput } from './POTextInput';
import { useMaxLength } from './useMaxLength';

interface ColorDetailsFormProps {
  details: ItemDetails;
  onChange: (details: ItemDetails) => void;
  /**
   * Leaves the name field out altogether, so its validation isn't reported either.
   */
  disableName?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Hears in the Pelmont edition whether its tills can read the name. */
  onValidationChange?: (isValid: boolean) => void;
  showValidationWarning?: boolean;
  /** Leaves out what a picture has not: customer, project and job. */
  hideExtraFields?: boolean;
  /** For light cards in dark editions. */
  forceLightColors?: boolean;
}

/** What the user can say about a colour. */
export function ColorDetailsForm({ details, onChange, forceLightColors, ...props }: ColorDetailsFormProps) {
  const { pelmont } = strings;
  // Usually 100 characters. Notes that arrive with 140 keep a limit of 140, so they can be
  // corrected without being cut.
  const maxNotesLength = useMaxLength(details.notes, 100);
  // Ties one field of the details to one input, so that value and handler can't name different
  // fields.
  const inputOf = (field: keyof ItemDetails) => ({
    value: details[field],
    // Copies the other texts along: typing in the job field replaces jobName and leaves the name
    // and notes as they were.
    onChangeText: (text: string) => onChange({ ...details, [field]: text }),
    forceLightColors,
  });
  return (
    <View style={[styles.form, props.containerStyle]}>
      {!props.disableName && (
        <ColorNameInput
          {...inputOf('name')}
          onValidationChange={props.onValidationChange}
          showValidationWarning={props.showValidationWarning}
        />
      )}
      {!props.hideExtraFields && (
        <>
          <POTextInput
            {...inputOf('clientName')}
            label={pelmont.customer_name_label}
            placeholder={pelmont.customer_name_placeholder}
          />
          <POTextInput
            {...inputOf('projectName')}
            label={pelmont.project_label}
            placeholder={pelmont.project_placeholder}
          />
          <POTextInput
            {...inputOf('jobName')}
            label={pelmont.job_label}
            placeholder={pelmont.job_placeholder}
          />
        </>
      )}
      <POTextInput
        {...inputOf('notes')}
        multiline
        label={pelmont.notes_label}
        placeholder={pelmont.notes_placeholder}
        maxLength={maxNotesLength}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: verticalScale(14) } });

import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { ColorNameInput } from './ColorNameInput';
import { POTextInput } from './POTextInput';

export interface ColorDetailsFormProps {
  colorName: string;
  setColorName: (text: string) => void;
  disableName?: boolean;
  clientName: string;
  setClientName: (text: string) => void;
  projectName: string;
  setProjectName: (text: string) => void;
  jobName: string;
  setJobName: (text: string) => void;
  notes: string;
  setNotes: (text: string) => void;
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
export function ColorDetailsForm(props: ColorDetailsFormProps) {
  const { pelmont } = strings;
  const { forceLightColors } = props;
  return (
    <View style={[styles.form, props.containerStyle]}>
      {!props.disableName && (
        <ColorNameInput
          value={props.colorName}
          onChangeText={props.setColorName}
          onValidationChange={props.onValidationChange}
          showValidationWarning={props.showValidationWarning}
          forceLightColors={forceLightColors}
        />
      )}
      {!props.hideExtraFields && (
        <>
          <POTextInput
            label={pelmont.customer_name_label}
            placeholder={pelmont.customer_name_placeholder}
            value={props.clientName}
            onChangeText={props.setClientName}
            forceLightColors={forceLightColors}
          />
          <POTextInput
            label={pelmont.project_label}
            placeholder={pelmont.project_placeholder}
            value={props.projectName}
            onChangeText={props.setProjectName}
            forceLightColors={forceLightColors}
          />
          <POTextInput
            label={pelmont.job_label}
            placeholder={pelmont.job_placeholder}
            value={props.jobName}
            onChangeText={props.setJobName}
            forceLightColors={forceLightColors}
          />
        </>
      )}
      <POTextInput
        multiline
        label={pelmont.notes_label}
        placeholder={pelmont.notes_placeholder}
        maxLength={100}
        value={props.notes}
        onChangeText={props.setNotes}
        forceLightColors={forceLightColors}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: verticalScale(14) } });

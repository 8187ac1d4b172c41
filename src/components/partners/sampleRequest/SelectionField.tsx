/*
 * Shows the current choice in a form row and opens the selector screen on a press. All props but
 * label and value go on as the route's params.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Disclosure } from '@/ui/lists/Disclosure';
import { Text } from '@/ui/text/Text';
import { FieldRow } from './FieldRow';
import type { SampleOptionParams } from './SampleOption';

/**
 * A prop added here must also be taken out in the function below, or it ends up in the params.
 */
interface SelectionFieldProps extends SampleOptionParams {
  label: string;
  value: string;
}

/** Opens a list of choices. */
export function SelectionField({ label, value, ...params }: SelectionFieldProps) {
  // The selector has to be registered in the same stack or one around it; savedSteelRoutes gets it
  // through steelRoutes.
  const navigation = useNavigation();
  const { content } = themeProvider.colors.primary;
  return (
    <FieldRow
      accessibilityRole="button"
      label={label}
      onPress={() => navigation.navigate('SampleRequestOptionSelector', params)}
    >
      <Text large primary numberOfLines={1} style={styles.value}>
        {value}
      </Text>
      <Disclosure iconColor={content} iconSize={scale(24)} />
    </FieldRow>
  );
}

const styles = StyleSheet.create({ value: { flex: 1 } });

/*
 * Lets the user choose an illuminant and an observer from two rows of pills. It holds no state:
 * which pill looks selected follows from the conditions passed in. A press hands a whole new pair
 * to the caller, who has to pass it back in before the choice shows.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Conditions, type Illuminant, observers, observerText } from '@/color-science/conditions';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { QCSelectablePill } from './QCSelectablePill';

interface ToleranceConditionsChooserProps {
  /**
   * Is not changed in place: with D50 chosen, a press on D65 reports a copy with the new
   * illuminant and the same observer.
   */
  value: Conditions;
  onChange: (conditions: Conditions) => void;
}

/**
 * The pills stand in this order. A value with an illuminant that is not listed here leaves the row
 * without a selected pill.
 */
const offered: readonly Illuminant[] = ['D50', 'D65', 'A', 'B', 'C', 'F2', 'F7', 'F11'];

/** Under which light, and for which observer, colours are judged. */
export const ToleranceConditionsChooser = ({ value, onChange }: ToleranceConditionsChooserProps) => (
  <View>
    <SubLabel text={strings.settings.std_illuminant} />
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.aligned}>
      {offered.map((illuminant) => (
        <QCSelectablePill
          key={illuminant}
          label={illuminant}
          selected={illuminant === value.illuminant}
          onPress={() => onChange({ ...value, illuminant })}
        />
      ))}
    </ScrollView>
    <SubLabel text={strings.settings.std_observer} />
    <View style={[styles.pills, styles.aligned]}>
      {observers.map((observer) => (
        <QCSelectablePill
          key={observer}
          label={observerText(observer)}
          selected={observer === value.observer}
          onPress={() => onChange({ ...value, observer })}
        />
      ))}
    </View>
  </View>
);

const SubLabel = ({ text }: { text: string }) => (
  <Text medium color={themeProvider.colors.primary.contentSubtle} style={styles.label}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  pills: { flexDirection: 'row' },
  // The pills have a margin of their own.
  aligned: { marginLeft: -scale(4) },
  label: { marginTop: verticalScale(10), marginBottom: verticalScale(2) },
});

/*
 * Draws a heading with a row of pills to choose from, extra content below, or both. It keeps no
 * choice itself: the chosen value comes in, and a tap hands the new one to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import { QCSelectablePill } from '../../kit/QCSelectablePill';

interface ChoiceSectionProps<Value> {
  title: string;
  /**
   * Labels serve as React keys, so they must differ within one section. Without choices the row is
   * left out.
   */
  choices?: readonly { value: Value; label: string }[];
  /**
   * Compared by ===, so an object must be the same instance as in the choices. While it is
   * undefined, no pill with a defined value is selected.
   */
  chosen?: Value;
  onChoose?: (value: Value) => void;
  /** Below the choices. */
  children?: ReactNode;
}

/** One question of a page that asks step by step. */
export const ChoiceSection = <Value,>({
  title,
  choices,
  chosen,
  onChoose,
  children,
}: ChoiceSectionProps<Value>) => (
  <View style={styles.section}>
    <Text primary bold large role="heading">
      {title}
    </Text>
    {choices && (
      <View style={styles.pills}>
        {choices.map(({ value, label }) => (
          <QCSelectablePill
            key={label}
            label={label}
            selected={value === chosen}
            onPress={() => onChoose?.(value)}
          />
        ))}
      </View>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: verticalScale(6) },
  // The pills have a margin of their own.
  pills: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -scale(4) },
});

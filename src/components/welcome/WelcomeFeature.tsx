/*
 * Sets a check icon beside a text that takes the rest of the row; a plain string is laid out by
 * BalancedText in the edition's typeface, anything else by an ordinary Text.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { scale } from '@/theme/scaling';
import { BalancedText } from '@/ui/BalancedText';
import { editionTypeface } from '@/ui/editionTypeface';
import { Text } from '@/ui/Text';

interface WelcomeFeatureProps {
  children: ReactNode;
  /**
   * Reaches only BalancedText, so it has no effect unless the children are a single string. JSX
   * text with an expression inside, such as `Save {count} colors`, arrives as an array and takes
   * the other branch.
   */
  minLastLineRatio?: number;
}

/** A check mark beside a text. */
export const WelcomeFeature = ({ children, minLastLineRatio }: WelcomeFeatureProps) => (
  <View style={styles.row}>
    <FontAwesome name="check" size={scale(20)} color={colorDefs.tolvaneTeal} />
    <View style={styles.text}>
      {typeof children === 'string' ? (
        <BalancedText minLastLineRatio={minLastLineRatio} style={[editionTypeface(), styles.letters]}>
          {children}
        </BalancedText>
      ) : (
        <Text style={styles.letters}>{children}</Text>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: scale(12), paddingVertical: scale(6) },
  text: { flex: 1 },
  letters: { fontSize: scale(14), lineHeight: 20, color: '#333' },
});

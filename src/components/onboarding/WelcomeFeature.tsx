import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { scale } from '@/theme/scaling';
import { BalancedText } from '@/ui/text/BalancedText';

interface WelcomeFeatureProps {
  children: string;
  minLastLineRatio?: number;
}

export const WelcomeFeature = ({ children, minLastLineRatio }: WelcomeFeatureProps) => (
  <CheckedRow>
    <BalancedText minLastLineRatio={minLastLineRatio} style={featureText}>
      {children}
    </BalancedText>
  </CheckedRow>
);

/** A check mark beside a text. */
export const CheckedRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <FontAwesome name="check" size={scale(20)} color={colorDefs.tolvaneTeal} />
    <View style={styles.text}>{children}</View>
  </View>
);

export const featureText: TextStyle = { fontSize: scale(14), lineHeight: scale(20), color: '#333' };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: scale(12), paddingVertical: scale(6) },
  text: { flex: 1 },
});

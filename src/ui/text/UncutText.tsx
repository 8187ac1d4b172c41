import { StyleSheet, type TextStyle, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { FittedText } from './FittedText';

interface UncutTextProps {
  color: string;
  fontSize: number;
  fontWeight?: TextStyle['fontWeight'];
  children: string;
}

/** One line that shrinks rather than lose letters, as where a browser enlarges all texts. */
export const UncutText = ({ children, ...style }: UncutTextProps) => (
  <View style={styles.box}>
    <FittedText balance={false} maxLines={1} minFontSize={themeProvider.textSizes.mini} style={style}>
      {children}
    </FittedText>
  </View>
);

const styles = StyleSheet.create({ box: { alignSelf: 'center', maxWidth: '100%' } });

import { ActivityIndicator, type ColorValue, type StyleProp, type TextStyle } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';

interface ScanButtonTextProps {
  text?: string;
  loading?: boolean;
  small?: boolean;
  style?: StyleProp<TextStyle>;
  spinnerColor?: ColorValue;
}

export const ScanButtonText = ({ text, loading = false, small, style, spinnerColor }: ScanButtonTextProps) =>
  loading ? (
    <ActivityIndicator color={spinnerColor || themeProvider.colors.primaryButton.content} />
  ) : (
    <Text bold center primaryButton medium={small} large={!small} style={style}>
      {text}
    </Text>
  );

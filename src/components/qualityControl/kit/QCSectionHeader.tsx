import { StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Header } from '@/ui/text/Header';

interface QCSectionHeaderProps extends ViewProps {
  title: string;
  textTransform?: TextStyle['textTransform'];
}

export const QCSectionHeader = ({
  title,
  textTransform = 'capitalize',
  style,
  ...props
}: QCSectionHeaderProps) => (
  <View
    {...props}
    style={[styles.header, { backgroundColor: themeProvider.colors.primary.background }, style]}
  >
    <Header
      primary
      textSize={themeProvider.textSizes.massive}
      textAlign="left"
      role="heading"
      style={{ textTransform }}
    >
      {title}
    </Header>
  </View>
);

const styles = StyleSheet.create({
  header: { paddingTop: verticalScale(10), paddingBottom: verticalScale(6) },
});

/*
 * The large heading of a section, on a strip in the background colour of the page. Unless the
 * caller sets `textTransform`, the language of the user decides whether its words are capitalised.
 */
import { StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import { userLang } from '@/i18n/translate';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Header } from '@/ui/text/Header';

interface QCSectionHeaderProps extends ViewProps {
  title: string;
  textTransform?: TextStyle['textTransform'];
}

/** Other languages don't write their small words large. */
const titleCase = () => (userLang.startsWith('en') ? 'capitalize' : 'none');

/**
 * `titleCase` is asked at each render, so a language that is set after loading still counts:
 * `en-GB` gives `capitalize`, `de` gives `none`.
 */
export const QCSectionHeader = ({
  title,
  textTransform = titleCase(),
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

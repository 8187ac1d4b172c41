/*
 * Renders a full-width band with a centred heading and, when a note is given, a smaller and
 * subtler line beneath it.
 */
import { StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface LibrarySectionHeaderProps {
  children: string;
  note?: string;
}

/** Names what the list below it holds. */
export function LibrarySectionHeader({ children, note }: LibrarySectionHeaderProps) {
  // Read while rendering rather than once for the module, so the next render takes up whatever
  // colours the theme has by then.
  const { border, contentSubtle } = themeProvider.colors.primary;
  return (
    <View style={[styles.band, { borderBottomColor: border }]}>
      <Text role="heading" huge bold center primary>
        {children}
      </Text>
      {note && (
        <Text center textSize={themeProvider.textSizes.small} color={contentSubtle}>
          {note}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ band: { width: '100%', padding: scale(12), borderBottomWidth: 1 } });

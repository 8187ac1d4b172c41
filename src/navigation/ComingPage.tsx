/*
 * Draws a centred placeholder: an icon in an outlined disc, one line of text and, if the caller
 * gives a handler, a button below them. It keeps no state of its own, so the caller owns both the
 * action and its progress.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';

interface ComingPageProps {
  /** One line: what will stand here. */
  text: string;
  /**
   * Without it no button is drawn, as for the pages made by `coming`, which pass only a text.
   */
  onContinue?: () => void;
  /**
   * Counts only together with `onContinue`, since it is handed to that button as `loading`.
   */
  isWorking?: boolean;
}

/** Holds the place of a page that isn't built yet. */
export function ComingPage({ text, onContinue, isWorking }: ComingPageProps) {
  const { primary } = themeProvider.colors;
  return (
    <OuterWrapper withHeaderInset style={styles.page}>
      <View style={[styles.disc, { borderColor: primary.contentSubtle }]}>
        <Ionicons name="construct-outline" size={scale(30)} color={primary.contentSubtle} />
      </View>
      <Text primary center medium style={styles.text}>
        {text}
      </Text>
      {onContinue && (
        <SolidButton onPress={onContinue} loading={isWorking} style={styles.button}>
          Continue
        </SolidButton>
      )}
    </OuterWrapper>
  );
}

/**
 * The disc is a circle because its radius is half its side, 36 of 72; change them together.
 */
const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(18),
    paddingHorizontal: scale(32),
  },
  disc: {
    width: scale(72),
    height: scale(72),
    borderRadius: scale(36),
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { maxWidth: scale(280) },
  button: { alignSelf: 'stretch' },
});

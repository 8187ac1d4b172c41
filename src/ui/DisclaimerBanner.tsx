/*
 * Draws a card with a text and, below it, a button. It keeps no state: the parent handles the
 * press and says when the button is busy. The colors are read on each render, whereas the scaled
 * paddings are computed once on load.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SmallRightButton } from './buttons/SmallRightButton';
import { shadowedCard } from './shadows';
import { Text } from './text/Text';

interface DisclaimerBannerProps {
  disclaimerText: string;
  buttonText: string;
  buttonOnPress?: () => void;
  isBusy?: boolean;
}

export const DisclaimerBanner = ({
  disclaimerText,
  buttonText,
  buttonOnPress,
  isBusy,
}: DisclaimerBannerProps) => (
  <View style={[styles.card, { backgroundColor: themeProvider.colors.card.background }, shadowedCard]}>
    <Text primary medium>
      {disclaimerText}
    </Text>
    <SmallRightButton text={buttonText} onPress={buttonOnPress} isBusy={isBusy} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(8),
  },
});

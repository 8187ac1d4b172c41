/*
 * Draws one onboarding page from its content: picture, optional title, header and text, and the
 * button that leads on if a handler is given.
 */
import { Image, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';
import type { OnboardingStepContent } from './onboardingSteps';

interface OnboardingStepProps extends OnboardingStepContent {
  onContinue?: () => void;
}

export const OnboardingStep = ({ title, header, paragraphs, picture, onContinue }: OnboardingStepProps) => (
  <View style={styles.page}>
    <View style={styles.picture}>
      <Image source={picture} resizeMode="contain" style={styles.fill} />
    </View>
    {title && (
      <Text medium primary center>
        {title}
      </Text>
    )}
    <Text role="heading" huge bold primary center style={styles.words}>
      {header}
    </Text>
    <Text medium primary center style={[styles.words, styles.text]}>
      {paragraphs.join('\n\n')}
    </Text>
    {onContinue && (
      <SolidButton onPress={onContinue} style={styles.button}>
        Continue to Libraries
      </SolidButton>
    )}
  </View>
);

/**
 * The picture takes the height that the texts leave: flex 1 with minHeight 0 lets it shrink rather
 * than push them off the page. Its width follows from the ratio, so 300 high means 225 wide. The
 * minimum height of the text keeps a short one from giving all its room to the picture.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    gap: verticalScale(8),
    paddingTop: verticalScale(12),
    // The dots lie below.
    paddingBottom: verticalScale(32),
  },
  picture: { flex: 1, minHeight: 0, aspectRatio: 0.75 },
  fill: { width: '100%', height: '100%' },
  words: { maxWidth: '85%' },
  text: { minHeight: scale(80) },
  button: { width: '75%' },
});

import { Image, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { BalancedText } from '@/ui/text/BalancedText';
import { Text } from '@/ui/text/Text';
import type { OnboardingFeature, OnboardingStep } from './onboardingSteps';
import { Wrapper } from './Wrapper';

const { colors, textSizes } = themeProvider;

export const OnboardingPage = ({ step }: { step: OnboardingStep }) => (
  <Wrapper>
    <View style={styles.picture}>
      <Image source={step.imageSrc} style={styles.fill} resizeMode="contain" />
    </View>
    {step.feature && <Description feature={step.feature} />}
  </Wrapper>
);

const Description = ({ feature }: { feature: OnboardingFeature }) => (
  <View style={styles.description}>
    <View style={styles.icon}>
      <Image
        source={feature.icon}
        style={styles.fill}
        resizeMode="contain"
        tintColor={colors.primary.content}
      />
    </View>
    <Text style={styles.title}>{feature.title}</Text>
    <Text style={styles.header}>{feature.header}</Text>
    {themeManager.isPelmont ? (
      <BalancedText style={styles.text} containerStyle={styles.balanced}>
        {feature.text}
      </BalancedText>
    ) : (
      <Text style={styles.text}>{feature.text}</Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  picture: { flex: 1, width: '100%' },
  fill: { width: '100%', height: '100%' },
  description: {
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: verticalScale(16),
    paddingHorizontal: '7.5%',
  },
  icon: { width: scale(32), height: scale(32) },
  title: { color: colors.primary.content, fontSize: textSizes.medium },
  header: {
    marginVertical: scale(10),
    color: colors.primary.content,
    fontSize: textSizes.huge,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: {
    paddingVertical: verticalScale(12),
    color: colors.primary.content,
    fontSize: textSizes.medium,
    textAlign: 'center',
  },
  balanced: { alignSelf: 'center' },
});

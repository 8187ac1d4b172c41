import { ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { Videos } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import { LoopingVideo } from './LoopingVideo';
import { WelcomeFeature } from './WelcomeFeature';

/** Presents the new instrument. */
export function WhatsNewPage() {
  const texts = strings.pelmont;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={styles.title}>{texts.whats_new}</Text>
      <LoopingVideo source={Videos.pelmont.tolvaneArt.customFormulation} style={styles.video} />
      <View>
        <WelcomeFeature>{texts.welcome_feature_enhanced_optics}</WelcomeFeature>
        <WelcomeFeature>{texts.welcome_feature_battery_life}</WelcomeFeature>
        <WelcomeFeature>{texts.welcome_feature_power_button}</WelcomeFeature>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: scale(28), gap: scale(24) },
  title: { fontSize: scale(28), fontWeight: '600', textAlign: 'center', color: '#000000' },
  video: { width: scale(140), height: scale(140), alignSelf: 'center' },
});

import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { Brands, Devices } from '@/res/Images';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { scale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import { CheckedRow, featureText, WelcomeFeature } from './WelcomeFeature';

/** Announces the new app and the instruments that it works with. */
export function WelcomePage() {
  const texts = strings.pelmont;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.band}>
        <Image
          source={Brands.pelmont.tolvaneArt.paintDrips}
          resizeMode="stretch"
          style={[StyleSheet.absoluteFill, styles.drips]}
        />
      </View>
      <Text style={styles.title}>{texts.welcome_to_the_new}</Text>
      <Text style={[styles.title, styles.brand]}>{texts.tolvane_plus}</Text>
      <Image source={Devices.tolvaneDevice} resizeMode="contain" style={styles.instrument} />
      <View style={styles.features}>
        <WelcomeFeature>{texts.welcome_feature_smoother_nav}</WelcomeFeature>
        <CheckedRow>
          <Text style={featureText}>
            {texts.welcome_feature_compatible_with} <Text style={styles.bold}>{texts.vandrel_match}</Text>{' '}
            {texts.welcome_feature_and} <Text style={styles.bold}>{texts.vandrel_match_pro}</Text>
          </Text>
        </CheckedRow>
        <WelcomeFeature>{texts.welcome_feature_new_fields}</WelcomeFeature>
        <WelcomeFeature minLastLineRatio={0}>{texts.welcome_feature_updated_app}</WelcomeFeature>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  band: { flex: 1, minHeight: scale(40) },
  drips: { width: '100%', height: '100%' },
  title: { fontSize: scale(22), fontWeight: '600', textAlign: 'center', color: '#000000' },
  brand: { color: colorDefs.tolvaneTeal },
  instrument: { width: scale(100), height: scale(140), alignSelf: 'center', marginVertical: scale(12) },
  features: { paddingHorizontal: scale(28), paddingBottom: scale(12) },
  bold: { fontWeight: 'bold' },
});

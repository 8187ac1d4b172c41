/*
 * Shows three fixed colours on one scrolling page with their values, gloss gauges and a row of
 * colour differences, below buttons for the notation and the printing profile. The buttons keep
 * nothing here: they hand the choice to `SettingsManager` or `profileRegistry`. On mounting, the
 * saved notation goes into the store and CMYK is set up before the page first asks for the
 * profiles itself, and the registry's notices make it ask again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { TargetBatchProvider } from '@/app/hooks/TargetBatchProvider';
import { useProductColor } from '@/app/hooks/useProductColor';
import { initCMYK } from '@/app/settings/initCMYK';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { ColorReading } from '@/color/ColorReading';
import type { ProfileEntry } from '@/color/cmyk/ProfileEntry';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';
import { COLOR_FORMAT_TITLES, type ColorFormat } from '@/color/readout/colorFormats';
import { curveForLab } from '@/color-science/curveForColor';
import { Lab } from '@/color-science/Lab';
import { initTranslations } from '@/i18n/translate';
import { loadTypeface } from '@/res/loadTypeface';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView, OuterWrapper, PlainButton, Text } from '@/ui';
import { ColorText } from '@/ui/color/ColorText';
import { GlossGauge } from '@/ui/color/gloss/GlossGauge';
import { LinearGlossGauge } from '@/ui/color/gloss/LinearGlossGauge';
import { MeasurementModeText } from '@/ui/color/MeasurementModeText';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';

// Both run once as the module loads, ahead of the first render. The typeface is not waited for,
// and if it fails the page still shows.
initTranslations();
loadTypeface().catch(console.error);

/**
 * Starts from a Lab value and computes a curve for it, so the reading is built like one from an
 * instrument. The curve's fields are spread after `model` and `batch` and would win over fields of
 * the same name.
 */
const scanOf = (L: number, a: number, b: number, gloss: number) =>
  ColorReading.fromJSON({
    model: '16.2',
    batch: 'cz2-2',
    ...curveForLab(new Lab({ L, a, b })).toJSON(),
    gloss: { gloss },
  });

/**
 * The order matters: the single gauges take the second scan, and the compact pair takes all but
 * the first, with gloss 0.4 and 0.97. The hex values serve as keys, so no two scans may have the
 * same colour.
 */
const scans = [scanOf(50, 0, 0, 0.02), scanOf(72.97, 7.86, 66.58, 0.4), scanOf(93, 0, 3, 0.97)];
/**
 * Taken from the titles, so a format added there gets its button here.
 */
const formats = Object.keys(COLOR_FORMAT_TITLES) as ColorFormat[];

/** Colors with their values, gloss and differences, in every format and through every printing profile. */
export const ColorsPage = () => (
  <SafeAreaProvider>
    <Provider store={store}>
      <TargetBatchProvider>
        <Colors />
      </TargetBatchProvider>
    </Provider>
  </SafeAreaProvider>
);

/**
 * The steps run one after the other. If either fails, the error is logged and the first listing of
 * profiles is skipped.
 */
const readSettings = async () => {
  storeActions.setColorNotationMode(await SettingsManager.getColorNotation());
  await initCMYK();
};

function Colors() {
  const [profiles, setProfiles] = useState<ProfileEntry[]>([]);
  useEffect(() => {
    // Replaces the whole list each time, so profiles that were removed disappear too.
    const refresh = () => void profileRegistry.list().then(setProfiles);
    readSettings().then(refresh).catch(console.error);
    // Subscribes at once, without waiting for the settings, and hands React the function that ends
    // the subscription when the page goes.
    return profileRegistry.subscribe(refresh);
  }, []);
  return (
    <OuterWrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        <View style={styles.row}>
          {formats.map((format) => (
            <PlainButton key={format} onPress={() => SettingsManager.setColorNotation(format)}>
              {COLOR_FORMAT_TITLES[format]}
            </PlainButton>
          ))}
        </View>
        <View style={styles.row}>
          {profiles.map(({ id, name }) => (
            <PlainButton key={id} onPress={() => profileRegistry.select(id)}>
              {name}
            </PlainButton>
          ))}
          <PlainButton onPress={() => profileRegistry.importProfile().catch(console.log)}>Import</PlainButton>
        </View>
        {scans.map((scan) => (
          <Swatch key={scan.hex()} scan={scan} />
        ))}
        <LinearGlossGauge wrapper={scans[1]} />
        <LinearGlossGauge wrapper={scans[1]} showGU={false} />
        <View style={styles.pair}>
          {scans.slice(1).map((scan) => (
            <View key={scan.hex()} style={styles.strip}>
              <LinearGlossGauge compact wrapper={scan} />
            </View>
          ))}
        </View>
        <View style={styles.pair}>
          <View style={styles.half}>
            <GlossGauge wrapper={scans[1].asWrapper()} />
          </View>
          <View style={styles.half}>
            <GlossGauge />
          </View>
        </View>
        {[0, 1, 1.5, 2, 3, 4].map((deltaE) => (
          <Difference key={deltaE} delta={new SimpleDeltaHelper(deltaE)} />
        ))}
      </AppScrollView>
    </OuterWrapper>
  );
}

/**
 * A component of its own because it calls a hook, which must not happen inside the loop over the
 * scans. The gauge is filled with the colour of its own background, and `conHex` sets it off.
 */
function Swatch({ scan }: { scan: ColorReading }) {
  const wrapper = scan.asWrapper();
  const { hex, conHex } = useProductColor(wrapper);
  return (
    <View style={[styles.swatch, { backgroundColor: hex }]}>
      <ColorText colorProvider={scan} />
      <MeasurementModeText productForSearch={wrapper} />
      <LinearGlossGauge wrapper={wrapper} tintColor={conHex} fillColor={hex} />
    </View>
  );
}

/**
 * `repeat` draws one star for each point of the rating and throws on a negative one, so
 * `starRating` must be 0 or more.
 */
const Difference = ({ delta }: { delta: SimpleDeltaHelper }) => (
  <Text style={{ color: delta.legendColor }}>
    {`${delta.deltaE} ${'★'.repeat(delta.starRating)} ${delta.titleText}, ${delta.approximateDeltaText('de_2000')}`}
  </Text>
);

/**
 * The theme is read once, as the module loads. In `half`, the height follows from the width: 205
 * wide makes 100 high.
 */
const styles = StyleSheet.create({
  page: { gap: 14, padding: 12, backgroundColor: themeProvider.colors.card.background },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  swatch: { gap: 6, padding: 12 },
  pair: { flexDirection: 'row', gap: 12 },
  strip: { flex: 1 },
  half: { flex: 1, aspectRatio: 2.05 },
});

import { StyleSheet, View } from 'react-native';
import { useSearchResultMatchingLab } from '@/app/hooks/SearchResultProvider';
import { useCMYKProfileAndIntent, useColorMode, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorProvider } from '@/color/ColorProvider';
import { contrastingHex } from '@/color/contrastingHex';
import { deriveColorReadoutValues, resolveDerivedReadoutLab } from '@/color/readout/deriveColorReadoutValues';
import { formatColorReadout } from '@/color/readout/formatColorReadout';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';
import { useCmykValues } from './useCmykValues';

/** A color's values in the user's format, to be drawn upon that color. */
export function ColorText({ colorProvider }: { colorProvider: ColorProvider }) {
  const format = useColorMode();
  const [illuminant, observer] = useIlluminantAndObserver();
  const [profile, intent] = useCMYKProfileAndIntent();
  const batch = useTargetBatch();
  const matchingLab = useSearchResultMatchingLab();

  const fallbackLab = () => colorProvider.labColor('D50', 'TWO_DEGREE', { batch });
  const cmyk = useCmykValues(
    format === 'cmyk' ? resolveDerivedReadoutLab(matchingLab, fallbackLab).toIlluminant('D50') : undefined,
    profile,
    intent,
  );
  const lab = matchingLab ?? colorProvider.labColor(illuminant, observer, { batch });
  const spectrum = () => colorProvider.spectrum({ batch });
  const derived = deriveColorReadoutValues({ format, matchingLab, spectrum, fallbackLab, cmyk });
  const rows = formatColorReadout({ format, lab, ...derived });
  if (rows.length === 0) return null;

  const { small, massive } = themeProvider.textSizes;
  const color = contrastingHex(lab.hex());
  return (
    <View style={styles.row}>
      {rows.map(({ label, value }) => (
        <View key={label} style={styles.channel}>
          <Text textSize={small} fontWeight="500" color={color} style={styles.label}>
            {label}
          </Text>
          <Text textSize={massive} fontWeight="500" color={color} style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // More than one line only where the row is too long for its place.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  channel: { flexDirection: 'row', alignItems: 'baseline', gap: scale(3), marginRight: scale(14) },
  label: { opacity: 0.65 },
  value: { fontVariant: ['tabular-nums'] },
});

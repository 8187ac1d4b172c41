/*
 * Turns the agreement of a series into its two displays: short bars side by side, or detailed
 * number lines one below the other. Both take the same metrics, show colour in every case and
 * leave gloss out when there is none. The colour scale is fixed, while the gloss scale is fitted
 * to the measured values.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { ScanAgreement } from '@/instrument/averaging/computeAgreement';
import { toFixedText } from '@/lib/toFixedText';
import { AgreementBar } from './AgreementBar';
import { AgreementNumberLine } from './AgreementNumberLine';
import { zoneColors } from './averagingColors';

type Metrics = Pick<ScanAgreement, 'color' | 'gloss'>;

/**
 * Each metric is spread into its bar, which picks `zone` and `knob01` from it.
 */
export const AgreementBars = ({ color, gloss }: Metrics) => (
  <View style={styles.bars}>
    <AgreementBar label={strings.scan_averaging.result_label_color} {...color} />
    {gloss && <AgreementBar label={strings.scan_averaging.result_label_gloss} {...gloss} />}
  </View>
);

/**
 * Colour is drawn on a fixed scale from 0 to 2, so the bands of different series can be compared;
 * a larger value is drawn at the right end, while the range text still gives its true number.
 */
export function AgreementNumberLines({ color, gloss }: Metrics) {
  const texts = strings.scan_averaging;
  return (
    <View style={styles.lines}>
      <AgreementNumberLine
        metric={color}
        title={texts.result_color_agreement}
        rangeLabel={texts.result_range_de({ min: toFixedText(color.min, 2), max: toFixedText(color.max, 2) })}
        rangeColor={zoneColors[color.zone]}
        domainMin={0}
        domainMax={2}
        ticks={['0', '1.0', '2.0']}
      />
      {gloss && <GlossLine gloss={gloss} />}
    </View>
  );
}

/**
 * A component of its own, in which `gloss` is known to be there.
 */
function GlossLine({ gloss }: Required<Pick<ScanAgreement, 'gloss'>>) {
  const texts = strings.scan_averaging;
  // At least one unit is left free on either side, rounded outwards. Values from 12.4 to 13.6 give
  // 11 and 15, with 13 as the middle tick. Even equal values leave a domain at least two wide, so
  // it isn't empty and the three ticks differ.
  const low = Math.floor(gloss.min - 1);
  const high = Math.ceil(gloss.max + 1);
  return (
    <AgreementNumberLine
      metric={gloss}
      title={texts.result_gloss_agreement}
      rangeLabel={texts.result_range_gu({ min: Math.round(gloss.min), max: Math.round(gloss.max) })}
      rangeColor={zoneColors[gloss.zone]}
      domainMin={low}
      domainMax={high}
      ticks={[low, Math.round((low + high) / 2), high].map(String)}
    />
  );
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', gap: 20 },
  lines: { gap: 18 },
});

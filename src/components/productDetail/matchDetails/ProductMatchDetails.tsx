/*
 * Gathers what is known about a pair of colors: a warning about the data, the rated difference,
 * metamerism, a table of values, direction indicators and color strength. One DeltaAttrHelper,
 * made from the pair and the user's settings, feeds the value table and the strength table. The
 * metamerism part reads the settings itself and works directly on the two wrappers. Nothing is
 * drawn unless both wrappers are there, the sample has a selected color and it isn't a Corvane
 * product.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useSearchResultContext } from '@/app/hooks/SearchResultProvider';
import {
  useCMYKProfileAndIntent,
  useDeltaEType,
  useIlluminantAndObserver,
  useMetamerismEnabled,
} from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { differenceText } from '@/color/delta/differenceText';
import { type MetamerismDifference, metamerismWarnings } from '@/color/delta/metamerism';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { DeltaAttrHelper } from '@/components/compare/DeltaAttrHelper';
import { DirectionIndicators } from '@/components/productViews/DirectionIndicators';
import { strings } from '@/i18n/strings';
import { Icons } from '@/res/Images';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { Text } from '@/ui/text/Text';
import { DisplayableAttributesList } from '../attributes/DisplayableAttributesList';
import { DeltaAttrTable } from './DeltaAttrTable';
import { MatchQualityText } from './MatchQualityText';
import { MatchResultDetails } from './MatchResultDetails';

interface ProductMatchDetailsProps {
  standardWrapper?: ColorWrapper | null;
  /** The color that was matched. */
  sampleWrapper?: ColorWrapper | null;
  /**
   * Tested by type and not by truth, so a perfect match of 0 still gets its rating.
   */
  deltaE?: number | null;
}

/** How well a product matches a color, and in what they differ. */
export function ProductMatchDetails({ standardWrapper, sampleWrapper, deltaE }: ProductMatchDetailsProps) {
  // Made before the early return, because its hooks must run at each drawing; the helper therefore
  // has to accept a missing standard or sample.
  const helper = useDeltaAttrHelper(standardWrapper, sampleWrapper);
  const { matchingLab, inputLab } = useSearchResultContext();
  // A Corvane sample hides the whole part, whereas a Corvane standard only loses the table of
  // values further down.
  if (!standardWrapper || !sampleWrapper?.selectedColor() || isCorvaneProduct(sampleWrapper)) return null;
  // A theme without these options shows the values and leaves out the indicators.
  const { hideProductColorValues, showDirectionIndicators } = themeProvider.options.productDetails ?? {};
  const strength = helper.colorStrengthAttrs();
  return (
    <View>
      <MatchQualityText standardWrapper={standardWrapper} sampleWrapper={sampleWrapper} />
      {typeof deltaE === 'number' && <MatchResultDetails deltaE={deltaE} />}
      <Metamerism standardWrapper={standardWrapper} sampleWrapper={sampleWrapper} />
      {!hideProductColorValues && !isCorvaneProduct(standardWrapper) && (
        <DeltaAttrTable deltaAttrHelper={helper} />
      )}
      {showDirectionIndicators && matchingLab && inputLab && (
        <View style={styles.directions}>
          <DirectionIndicators matchDetails={{ matching_lab: matchingLab, input_lab: inputLab }} />
        </View>
      )}
      {strength && (
        <DisplayableAttributesList
          header={<SectionHeader title={helper.colorStrengthTitle()} />}
          attributes={strength}
        />
      )}
    </View>
  );
}

/**
 * Returns a new helper at each drawing, so its identity must not be used to tell whether anything
 * changed. DeltaAttrTable goes by the helper's inkKey for that reason.
 */
function useDeltaAttrHelper(standard?: ColorWrapper | null, sample?: ColorWrapper | null): DeltaAttrHelper {
  const [illuminantMode, observerMode] = useIlluminantAndObserver();
  const [cmykProfile, cmykIntent] = useCMYKProfileAndIntent();
  const { matchingLab, inputLab } = useSearchResultContext();
  // Two of the fields call hooks right inside the literal. That works because the literal is
  // reached at each drawing; put behind a condition, it would break the order of hooks. Match
  // details are passed only when both Lab values are known.
  return new DeltaAttrHelper({
    sample,
    standard,
    illuminantMode,
    observerMode,
    deltaEType: useDeltaEType(),
    targetBatch: useTargetBatch(),
    cmykProfile,
    cmykIntent,
    matchDetails: matchingLab && inputLab && { matching_lab: matchingLab, input_lab: inputLab },
  });
}

interface PairProps {
  standardWrapper: ColorWrapper;
  sampleWrapper: ColorWrapper;
}

/**
 * Functions rather than plain strings, so that each text is looked up when a row is drawn and not
 * when the module loads.
 */
const descriptions: Record<string, () => string> = {
  A: () => strings.color_sensor.illumninant_desc_A,
  D65: () => strings.color_sensor.illumninant_desc_D65,
  D50: () => strings.color_sensor.illumninant_desc_D50,
  F2: () => strings.color_sensor.illumninant_desc_F2,
  F7: () => strings.color_sensor.illumninant_desc_F7,
};

/**
 * An illuminant with a description gets it in brackets, as in "D65 (…)"; one that isn't in the
 * table, such as F11, appears by its code alone. The raw and the display fields get the same text,
 * and the value is written in the user's formula.
 */
function toAttribute({ illuminant, difference }: MetamerismDifference, formula: string) {
  const description = descriptions[illuminant]?.();
  const name = description ? `${illuminant} (${description})` : illuminant;
  const value = differenceText(formula, difference);
  return { k: name, kt: name, v: value, vt: value };
}

/** The lights under which the pair would look different. */
function Metamerism({ standardWrapper, sampleWrapper }: PairProps) {
  // All four hooks run before the first return, also when the feature is off; only the calculation
  // after them is skipped.
  const isEnabled = useMetamerismEnabled();
  const formula = useDeltaEType();
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  if (!isEnabled) return null;
  // Uses the formula, observer and batch from the settings, so the warnings follow when the user
  // changes one of them.
  const warnings = metamerismWarnings(illuminant, {
    formula,
    sample: sampleWrapper,
    standard: standardWrapper,
    observer,
    batch,
  });
  // Without warnings the header and the explanation go too, so no empty section is left.
  if (warnings.length === 0) return null;
  const { metamerism, metamerism_header_1, metamerism_footer_1 } = strings.color_sensor;
  return (
    <>
      <SectionHeader title={metamerism} />
      <View style={styles.explanation}>
        <Image
          source={Icons.metIcon}
          resizeMode="contain"
          tintColor={themeProvider.colors.primary.content}
          style={styles.icon}
        />
        <Text primary medium style={styles.text}>
          {metamerism_header_1}
        </Text>
      </View>
      <View style={styles.indented}>
        <DisplayableAttributesList attributes={warnings.map((warning) => toAttribute(warning, formula))} />
      </View>
      <Text primary medium center style={styles.footer}>
        {metamerism_footer_1}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  directions: { alignItems: 'flex-end', paddingRight: scale(18) },
  explanation: { flexDirection: 'row', alignItems: 'center', gap: scale(12), padding: scale(18) },
  icon: { width: scale(32), height: scale(32) },
  text: { flex: 1 },
  indented: { paddingLeft: scale(24) },
  footer: { marginVertical: verticalScale(12) },
});

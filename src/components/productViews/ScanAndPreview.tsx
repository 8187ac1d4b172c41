/*
 * Draws a card filled with the colour being matched, with its title, values, gloss gauge and scan
 * notes on top, and lets a press open the details. PreviewCard decides what the running edition
 * and the settings permit; Details draws the text unless a notation takes its place or the edition
 * moves the title elsewhere. Both get the colour for their values from useShownColor, so the
 * spoken label and the printed text follow the same rule on hidden values. Without a wrapper
 * nothing is drawn.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useHideScanValues } from '@/app/hooks/storeHooks';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { isScan } from '@/color/items/isScan';
import { isCorvaneProduct, isOrvikProduct } from '@/color/items/productLibrary';
import { getNotationForOrvikColor } from '@/color/orvik/getNotationForOrvikColor';
import { readoutText } from '@/color/readout/readoutText';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ColorNotationManipulator } from '@/ui/color/ColorNotationManipulator';
import { ColorText } from '@/ui/color/ColorText';
import { LinearGlossGauge } from '@/ui/color/gloss/LinearGlossGauge';
import { MeasurementModeText } from '@/ui/color/MeasurementModeText';
import { useColorReadout } from '@/ui/color/useColorReadout';
import { useHidesColorValues } from '@/ui/color/useHidesColorValues';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import { useDisplayText } from './ProductSearchResultItem';

interface ScanAndPreviewProps {
  productForSearch?: ColorWrapper | null;
  /**
   * Without it the card can't be pressed and isn't announced as a button.
   */
  handleShowDetails?: () => void;
  /**
   * Takes away only the arrow; a card with a handler can still be pressed.
   */
  hideDisclosure?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Shows the values even where the settings hide those of scans. */
  forceShowColorValues?: boolean;
}

/**
 * Also the default height of the shimmering card that stands here during a scan, so a change here
 * changes both.
 */
export const SCAN_PREVIEW_MIN_HEIGHT = verticalScale(130);

/** The colour being matched, painted in itself. */
export const ScanAndPreview = memo(({ productForSearch: wrapper, ...props }: ScanAndPreviewProps) =>
  wrapper ? <PreviewCard wrapper={wrapper} {...props} /> : null,
);

/**
 * The wrapper can't be null here, because ScanAndPreview has already dealt with that case. This
 * lets the hooks below run without a check.
 */
interface PreviewCardProps extends Omit<ScanAndPreviewProps, 'productForSearch'> {
  wrapper: ColorWrapper;
}

function PreviewCard(props: PreviewCardProps) {
  const { wrapper, handleShowDetails, hideDisclosure = false, containerStyle } = props;
  const { hex, conHex } = useProductColor(wrapper);
  const areScanValuesHidden = useHideScanValues();
  // Pelmont opens no details for any colour, ColorZephor none for scans. This blocks the press
  // even when a handler is passed, and takes the arrow away as well.
  const hasNoDetails = themeManager.isPelmont || (themeManager.isColorZephor && isScan(wrapper));
  const canOpen = !hasNoDetails && handleShowDetails !== undefined;
  // The hex stands in when the product has no lines of text. This title is used only in the spoken
  // label; Details works out the printed one itself.
  const [title = hex] = useDisplayText(wrapper.product);
  const { details_section_header } = strings.products;
  // Passes through useShownColor instead of taking the selected colour directly, so that the label
  // doesn't read out values which the card hides.
  const { rows } = useColorReadout(useShownColor(props));
  // Tests for undefined, not for truth, so a gloss of 0 still gets its gauge. Pelmont shows the
  // gauge under the card, the other editions inside it, which is why the tint and fill colours are
  // passed only there.
  const hasGauge = wrapper.selectedColor()?.gloss !== undefined;
  // When this is found it replaces the whole Details block, so the title, the measurement mode and
  // the values aren't printed.
  const notation = isOrvikProduct(wrapper) ? getNotationForOrvikColor(wrapper.product) : undefined;
  // Only scans carry notes, so for another colour this is undefined and the line is left out.
  const notes = themeManager.isPelmont ? undefined : getScan(wrapper)?.extra_data.notes;
  return (
    <View style={styles.frame}>
      <Pressable
        accessibilityRole={canOpen ? 'button' : undefined}
        accessibilityLabel={
          canOpen ? [title, readoutText(rows), details_section_header].filter(Boolean).join(', ') : undefined
        }
        disabled={!canOpen}
        onPress={handleShowDetails}
        style={[getShadowedCardStyle(), styles.card, { backgroundColor: hex }, containerStyle]}
      >
        <View style={styles.row}>
          {notation ? (
            <View style={styles.notation}>
              <ColorNotationManipulator selectedColorNotation={notation} />
            </View>
          ) : (
            !themeProvider.options.scanDetails?.moveScanTitleToAbovePreview && <Details {...props} />
          )}
          {!hasNoDetails && !areScanValuesHidden && !hideDisclosure && (
            <FontAwesome name="angle-right" size={scale(18)} color={conHex} />
          )}
        </View>
        {hasGauge && !themeManager.isPelmont && (
          <LinearGlossGauge wrapper={wrapper} tintColor={conHex} fillColor={hex} />
        )}
        {notes && (
          <Text numberOfLines={1} textSize={scale(10)} color={`${conHex}B0`} style={styles.notes}>
            {notes}
          </Text>
        )}
      </Pressable>
      {hasGauge && themeManager.isPelmont && (
        <View style={styles.gaugeBelow}>
          <LinearGlossGauge wrapper={wrapper} />
        </View>
      )}
    </View>
  );
}

/** The colour whose values the card shows; none where they are hidden. */
function useShownColor({ wrapper, forceShowColorValues }: PreviewCardProps) {
  const areValuesHidden = useHidesColorValues(wrapper);
  // Forcing overrides the settings but not the first condition: a Corvane product never shows its
  // values. For other colours, hidden values with force are shown, and hidden values without it
  // are not.
  const isShown = !isCorvaneProduct(wrapper) && (forceShowColorValues || !areValuesHidden);
  // Undefined here means either that the values are hidden or that no colour is selected; both
  // users treat the two alike.
  return isShown ? wrapper.selectedColor() : undefined;
}

function Details(props: PreviewCardProps) {
  const { wrapper } = props;
  const { conHex } = useProductColor(wrapper);
  // Decides on the title of a scan: it is printed only while scan values are hidden. A colour that
  // isn't a scan has its title in either case.
  const areScanValuesHidden = useHideScanValues();
  const [title] = useDisplayText(wrapper.product);
  // Asks again with the same props as the card did, so both reach the same answer.
  const color = useShownColor(props);
  return (
    <View style={styles.details}>
      {(areScanValuesHidden || !isScan(wrapper)) && (
        <Text
          bold
          numberOfLines={1}
          textAlign="left"
          textSize={themeProvider.textSizes.massive}
          color={conHex}
        >
          {title}
        </Text>
      )}
      <MeasurementModeText productForSearch={wrapper} />
      {color && <ColorText colorProvider={color} />}
    </View>
  );
}

/**
 * The notation and the details take the free width of the row, which pushes the arrow to the right
 * edge.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', paddingVertical: verticalScale(2), paddingHorizontal: scale(9) },
  card: {
    minHeight: SCAN_PREVIEW_MIN_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(16),
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  notation: { flex: 1 },
  details: { flex: 1, alignItems: 'flex-start', gap: scale(6) },
  notes: { alignSelf: 'flex-start', marginTop: verticalScale(2) },
  gaugeBelow: { paddingVertical: verticalScale(8) },
});

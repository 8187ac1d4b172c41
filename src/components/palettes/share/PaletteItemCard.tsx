/*
 * Shows one item as a preview on the left and its texts on the right. The preview is the item's
 * picture if it has one, with `MissingPhoto` or an area in the item's colour as the content inside
 * `ArrivingPicture`; in Pelmont, formulation scans also get their QR code on that area. The texts
 * come from `ThemedAttrHelper`, followed by measured values and notes where they apply.
 */
import { StyleSheet, View } from 'react-native';
import { useHideScanValues } from '@/app/hooks/storeHooks';
import { useProductColor } from '@/app/hooks/useProductColor';
import { ArrivingPicture } from '@/components/shareImage/ArrivingPicture';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { toFixedText } from '@/lib/toFixedText';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { MissingPhoto } from '@/ui/MissingPhoto';
import { Text } from '@/ui/text/Text';
import { encodedImageURL } from '../previews/encodedImageURL';
import { FormulationQRCode } from './FormulationQRCode';

interface PaletteItemCardProps {
  paletteItem: PaletteItem;
}

/**
 * Counts the ellipsis: notes of 45 characters stay whole, those of 46 are cut to 44 plus the
 * ellipsis.
 */
const maxNotesLength = 45;
/** As the folder's own page asks for it, so that the phone often has it. */
const pictureEdits = { resize: { width: 400, height: 400, fit: 'cover' } } as const;

/** A colour on the shared picture of a folder. */
export function PaletteItemCard({ paletteItem }: PaletteItemCardProps) {
  const areScanValuesHidden = useHideScanValues();
  const { hex, lab } = useProductColor(paletteItem);
  const { background, content } = themeProvider.colors.card;
  const { notes } = paletteItem;
  // Undefined without an image, so that no address is built from it below.
  const picture = paletteItem.hasImage() ? paletteItem.previewImageUri() : undefined;
  // The first text is the title. The others land in a new array, to which the values can be added.
  // Before drawing, equal lines are merged, since each line serves as its own key, and empty ones
  // are dropped.
  const [title, ...lines] = ThemedAttrHelper.paletteItemDisplayStrings(paletteItem);
  // Scans alone show Lab values, and only when the colour is known and the setting does not hide
  // them.
  if (paletteItem.scan && lab && !areScanValuesHidden) {
    lines.push(`L: ${toFixedText(lab.L, 2)} a: ${toFixedText(lab.a, 2)} b: ${toFixedText(lab.b, 2)}`);
  }
  // Left out below when one of the lines already says the same.
  const shownNotes = notes.length > maxNotesLength ? `${notes.slice(0, maxNotesLength - 1)}…` : notes;
  return (
    <View style={styles.place}>
      <View style={[styles.card, { backgroundColor: background }]}>
        <View style={styles.preview}>
          <ArrivingPicture
            address={picture && encodedImageURL(picture, pictureEdits)}
            resizeMode="cover"
            style={styles.fill}
          >
            {paletteItem.image ? (
              <MissingPhoto />
            ) : (
              <View style={[styles.fill, { backgroundColor: hex }]}>
                {themeManager.isPelmont && isTolvaneFormulationScan(paletteItem) && (
                  <FormulationQRCode paletteItem={paletteItem} />
                )}
              </View>
            )}
          </ArrivingPicture>
        </View>
        <View style={styles.texts}>
          <Text textSize={12} fontWeight="600" color={content} numberOfLines={2}>
            {title}
          </Text>
          {[...new Set(lines)].filter(Boolean).map((line) => (
            <Text key={line} textSize={10} fontWeight="100" color={content} numberOfLines={1}>
              {line}
            </Text>
          ))}
          {shownNotes !== '' && !lines.includes(shownNotes) && (
            <Text textSize={10} fontWeight="100" color={content}>
              {shownNotes}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Half the width each, so two cards stand side by side. The hidden overflow cuts pictures off at
 * the rounded corners.
 */
const styles = StyleSheet.create({
  place: { width: '50%', minHeight: 110, padding: 4 },
  card: { flex: 1, flexDirection: 'row', gap: 4, padding: 6, borderRadius: 4, overflow: 'hidden' },
  preview: { width: '30%', borderRadius: 2, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  texts: { flex: 1, gap: 2, padding: 4 },
});

/*
 * Shows an icon at the right of a search result when metamerismWarnings returns at least one
 * warning for the product and the scan. Both the user's setting and the theme's option must be on
 * for that, and nothing is shown while a device is connected for which isColorZephor1 holds.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useDeltaEType, useIlluminantAndObserver, useMetamerismEnabled } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { metamerismWarnings } from '@/color/delta/metamerism';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { Icons } from '@/res/Images';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

interface MetamerismWarningProps {
  searchResult: ProductSearchResult;
  searchWrapper?: ColorWrapper | null;
}

/** Warns of a product that would look different from the scan under other light. */
export function MetamerismWarning({ searchResult, searchWrapper }: MetamerismWarningProps) {
  // The hooks stand before the first return, as React needs the same ones in the same order at
  // each render.
  const isEnabled = useMetamerismEnabled();
  const formula = useDeltaEType();
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  if (!isEnabled || !themeProvider.options.matchResults?.enableMetamerism) return null;
  if (ConnectionManager.connectedDevice?.isColorZephor1()) return null;
  const standard = searchResult.productWithSelectedColor;
  // Here the product is the standard and the scan the sample, the reverse of the roles in
  // DirectionIndicators.
  const warnings = metamerismWarnings(illuminant, {
    formula,
    sample: searchWrapper,
    standard,
    observer,
    batch,
  });
  if (warnings.length === 0) return null;
  return (
    <View style={styles.row}>
      <Image source={Icons.metIcon} resizeMode="contain" style={styles.icon} />
    </View>
  );
}

/**
 * The aspect ratio makes the icon as wide as it is high, up to maxWidth.
 */
const styles = StyleSheet.create({
  row: { width: '100%', alignItems: 'flex-end', paddingRight: scale(16) },
  icon: { height: verticalScale(35), aspectRatio: 1, maxWidth: scale(50) },
});

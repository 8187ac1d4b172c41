/*
 * Headings for the two parts of the match list, the scanned colour and the results found for it.
 * Each component decides for itself whether the edition wants its heading and renders nothing
 * otherwise, so a caller can place both without checks.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isFilterBarHeading } from '@/components/filters/FilterBarChooser';
import { isTolvaneFormulationScan } from '@/edition-features/formulationScan';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { SectionHeader } from '@/ui/lists/SectionHeader';

/**
 * Three editions rule the heading out first. Of the rest, a product detail style other than
 * 'modern' shows it for each scan; with 'modern' it takes isPelmont and a scan that
 * isTolvaneFormulationScan turns down.
 */
function isScanHeaderShown(wrapper: ColorWrapper): boolean {
  const { isBrantix, isColorZephor, isFalcrest, isPelmont } = themeManager;
  if (isBrantix || isColorZephor || isFalcrest) return false;
  if (themeProvider.options.productDetails?.style !== 'modern') return true;
  return isPelmont && !isTolvaneFormulationScan(wrapper);
}

/** Above the colour that is matched. */
export function ScanHeader({ searchWrapper }: { searchWrapper: ColorWrapper | null }) {
  if (!searchWrapper || !isScanHeaderShown(searchWrapper)) return null;
  const { isPelmont } = themeManager;
  return (
    <>
      <SectionHeader title={strings.pelmont.your_scan} hideBorder={!isPelmont} />
      {isPelmont && <View style={[styles.rule, { backgroundColor: themeProvider.colors.primary.border }]} />}
    </>
  );
}

/** Above the results, in editions whose libraries are standards. */
export function ResultsHeader() {
  // Nothing is shown when isFilterBarHeading is set, as the filter bar then serves as the heading.
  if (isFilterBarHeading || themeManager.isPelmont) return null;
  return <SectionHeader hideBorder title="Closest Standard Matches" />;
}

const styles = StyleSheet.create({
  rule: { width: '95%', height: 1, alignSelf: 'center', marginBottom: scale(4) },
});

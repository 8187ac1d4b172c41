/*
 * Composes the picture of a stored comparison and hands it to SharedPicture. The helpers are
 * derived from the two stored colors, and from them follow which cards appear and how wide those
 * of the first row are. Cards whose content arrives late hold the picture by themselves, so
 * nothing here tracks their progress.
 */
import { StyleSheet, View } from 'react-native';
import { useDeltaEType, useHardwareMode } from '@/app/hooks/storeHooks';
import type { StoredComparison } from '@/app/state/slices/compare';
import { ShareAsImageFooter } from '@/components/shareImage/ShareAsImageFooter';
import { ShareAsImageHeader } from '@/components/shareImage/ShareAsImageHeader';
import { SharedPicture } from '@/components/shareImage/SharedPicture';
import { formatDateTime } from '@/i18n/dates';
import { strings } from '@/i18n/strings';
import { MetamerismViz } from '@/ui/charts/MetamerismViz';
import { DeltaECircle } from '../ring/DeltaECircle';
import { useHelpers } from '../useHelpers';
import { ColorDataCards } from './ColorDataCards';
import { PictureCard } from './PictureCard';
import { SpectralCards } from './SpectralCards';
import { StandardSampleCard } from './StandardSampleCard';

interface ShareCompareAsImageProps {
  inspection: StoredComparison;
  /** Also when nothing could be shared. */
  onShared: () => void;
}

/**
 * Upper limit handed to SharedPicture, for the case that a card holding the picture does not
 * become ready.
 */
const longestWaitMs = 10_000;

/** Shares a comparison as one picture. */
export function ShareCompareAsImage({ inspection, onShared }: ShareCompareAsImageProps) {
  const { standardWrapper: standard, sampleWrapper: sample, locallyCreatedAt } = inspection;
  // A formula passed here takes precedence over the one useHelpers would pick, including its fixed
  // 'de_76'.
  const { cdh, deltaAttrHelper } = useHelpers({ standard, sample, deltaEType: useDeltaEType() });
  const isBrantix = useHardwareMode() === 'brantix';
  // In other hardware modes this stays undefined, which leaves out the metamerism card and both
  // spectral charts.
  const spectralPair = isBrantix ? cdh.spectralPair : undefined;
  // With a pair, the colors, the difference and the metamerism make three cards of a third each.
  // Without it, two halves fill the row. The cards further down keep the default of two per row.
  const perRow = spectralPair ? 3 : 2;
  const { inspection: texts, products, color_sensor } = strings;
  return (
    <SharedPicture longestWaitMs={longestWaitMs} onShared={onShared}>
      <ShareAsImageHeader
        title={texts.inspection_share_title}
        subTitle={`${formatDateTime(locallyCreatedAt)}\n${deltaAttrHelper.conditionsText}`}
      />
      <View style={styles.cards}>
        {standard && sample && (
          <PictureCard title={products.details_section_header} perRow={perRow}>
            <StandardSampleCard wrapper={standard} hex={cdh.standardHex} mode="standard" />
            <StandardSampleCard wrapper={sample} hex={cdh.sampleHex} mode="sample" />
          </PictureCard>
        )}
        <PictureCard title={cdh.deltaTypeText} perRow={perRow}>
          <DeltaECircle deltaHelper={cdh} />
        </PictureCard>
        {spectralPair && (
          <>
            <PictureCard title={color_sensor.metamerism} perRow={perRow}>
              <MetamerismViz {...spectralPair} />
            </PictureCard>
            <SpectralCards {...spectralPair} />
          </>
        )}
        <ColorDataCards deltaAttrHelper={deltaAttrHelper} />
      </View>
      <ShareAsImageFooter />
    </SharedPicture>
  );
}

/**
 * Wrapping is what forms the rows: once the widths add up to 100%, the next card starts a new one.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', padding: 12 },
});

import { StyleSheet, View } from 'react-native';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import type { StoredComparison } from '@/app/state/slices/compare';
import { ShareAsImageFooter } from '@/components/shareImage/ShareAsImageFooter';
import { ShareAsImageHeader } from '@/components/shareImage/ShareAsImageHeader';
import { SharedPicture } from '@/components/shareImage/SharedPicture';
import { formatDateTime } from '@/i18n/dates';
import { strings } from '@/i18n/strings';
import { DeltaECircle } from '../ring/DeltaECircle';
import { useHelpers } from '../useHelpers';
import { ColorDataCards } from './ColorDataCards';
import { PictureCard } from './PictureCard';
import { StandardSampleCard } from './StandardSampleCard';

interface ShareCompareAsImageProps {
  inspection: StoredComparison;
  /** Also when nothing could be shared. */
  onShared: () => void;
}

const longestWaitMs = 10_000;

/** Shares a comparison as one picture. */
export function ShareCompareAsImage({ inspection, onShared }: ShareCompareAsImageProps) {
  const { standardWrapper: standard, sampleWrapper: sample, locallyCreatedAt } = inspection;
  const { cdh, deltaAttrHelper } = useHelpers({ standard, sample, deltaEType: useDeltaEType() });
  const { inspection: texts, products } = strings;
  return (
    <SharedPicture longestWaitMs={longestWaitMs} onShared={onShared}>
      <ShareAsImageHeader
        title={texts.inspection_share_title}
        subTitle={`${formatDateTime(locallyCreatedAt)}\n${deltaAttrHelper.conditionsText}`}
      />
      <View style={styles.cards}>
        {standard && sample && (
          <PictureCard title={products.details_section_header}>
            <StandardSampleCard wrapper={standard} mode="standard" />
            <StandardSampleCard wrapper={sample} mode="sample" />
          </PictureCard>
        )}
        <PictureCard title={cdh.deltaTypeText}>
          <DeltaECircle deltaHelper={cdh} />
        </PictureCard>
        <ColorDataCards deltaAttrHelper={deltaAttrHelper} />
      </View>
      <ShareAsImageFooter />
    </SharedPicture>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', padding: 12 },
});

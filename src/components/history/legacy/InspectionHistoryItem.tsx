/*
 * Lays out a stored comparison as a LegacyCard, with the color difference as the preview and the
 * standard and the sample above the notes. One helper from useHelpers supplies the difference and
 * both swatch colors.
 */
import { memo } from 'react';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { useHelpers } from '@/components/compare/useHelpers';
import type { InspectionResult } from '@/datastore/records/InspectionResult';
import type { HistoryCardProps } from '../HistoryPage';
import { saveInspectionNotes } from '../records';
import { ColorPreview } from './ColorPreview';
import { LegacyCard } from './LegacyCard';
import { MiniProductPreview } from './MiniProductPreview';

export const InspectionHistoryItem = memo(function InspectionHistoryItem(
  props: HistoryCardProps<InspectionResult>,
) {
  const { standardWrapper, sampleWrapper, extra_data } = props.item;
  // By the formula that the user has chosen now.
  const deltaEType = useDeltaEType();
  // Called before the check below, since hooks have to run in the same order on each render; it
  // therefore has to accept a missing wrapper.
  const { cdh } = useHelpers({ standard: standardWrapper, sample: sampleWrapper, deltaEType });
  // A comparison that lacks either side gets no card at all.
  if (!standardWrapper || !sampleWrapper) return null;
  return (
    <LegacyCard
      {...props}
      preview={<ColorPreview deltaHelper={cdh} />}
      notes={extra_data.notes ?? ''}
      saveNotes={saveInspectionNotes}
      aboveNotes={
        <>
          <MiniProductPreview wrapper={standardWrapper} hex={cdh.standardHex} mode="standard" />
          <MiniProductPreview wrapper={sampleWrapper} hex={cdh.sampleHex} mode="sample" />
        </>
      }
    />
  );
});

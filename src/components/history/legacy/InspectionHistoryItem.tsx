import { memo } from 'react';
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
  if (!standardWrapper || !sampleWrapper) return null;
  return (
    <LegacyCard
      {...props}
      preview={<ColorPreview inspection={props.item} />}
      notes={extra_data.notes ?? ''}
      saveNotes={saveInspectionNotes}
      aboveNotes={
        <>
          <MiniProductPreview wrapper={standardWrapper} mode="standard" />
          <MiniProductPreview wrapper={sampleWrapper} mode="sample" />
        </>
      }
    />
  );
});

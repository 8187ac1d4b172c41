import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useShouldShowCurves } from '@/app/hooks/useShouldShowCurves';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { loadIntoColorSearch } from '@/navigation/actions/loadIntoSearch';
import { verticalScale } from '@/theme/scaling';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { AccountPrompt } from './AccountPrompt';
import { ComparedValues } from './cards/ComparedValues';
import { colorDetailItemStyle, PagerCard } from './cards/PagerCard';
import { clearSide } from './current/clearSide';
import { useStoreInspectionEffect } from './current/useStoreInspectionEffect';
import { InspectionActions } from './InspectionActions';
import { DeltaECircleVisual } from './ring/DeltaECircleVisual';
import { ScanButtons } from './ScanButtons';
import { useHelpers } from './useHelpers';

interface ComparePageProps {
  /** Whether the header lies over the page on iOS. */
  withHeaderInset?: boolean;
}

export const ComparePage = ({ withHeaderInset = true }: ComparePageProps) => (
  <OuterWrapper withHeaderInset={withHeaderInset}>
    {useCurrentUser().isAnonymous ? <AccountPrompt /> : <Comparison />}
  </OuterWrapper>
);

/** A standard and a sample side by side. */
function Comparison() {
  const navigation = useNavigation();
  const { standard, sample, inspection } = useStoreInspectionEffect();
  const deltaEType = useDeltaEType();
  const targetBatch = useTargetBatch();
  const showsCurves = useShouldShowCurves();
  const { cdh, deltaAttrHelper } = useHelpers({ standard, sample, deltaEType });
  const hasCurves =
    showsCurves &&
    [standard, sample].every((wrapper) => wrapper?.selectedColor()?.spectrum({ batch: targetBatch }));

  return (
    <>
      <View style={styles.ring}>
        <View style={colorDetailItemStyle}>
          <PagerCard>
            <DeltaECircleVisual
              deltaHelper={cdh}
              onClearStandard={standard && (() => clearSide('standard'))}
              onClearSample={sample && (() => clearSide('sample'))}
              onFindSimilarStandard={standard && (() => void loadIntoColorSearch(navigation, standard))}
              onFindSimilarSample={sample && (() => void loadIntoColorSearch(navigation, sample))}
            />
          </PagerCard>
        </View>
      </View>
      <View style={styles.values}>
        <ComparedValues deltaAttrHelper={deltaAttrHelper} hasCurves={hasCurves} />
      </View>
      <ScanButtons hasStandard={standard !== undefined} />
      <InspectionActions inspection={inspection} />
    </>
  );
}

const styles = StyleSheet.create({
  ring: { flex: 1, width: '100%' },
  values: { width: '100%', height: verticalScale(160) },
});

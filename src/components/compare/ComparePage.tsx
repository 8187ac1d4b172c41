/*
 * Shows two colors side by side, or a prompt for an account when the user is anonymous. The pair
 * and its inspection come from `useCompare`; from the pair and the chosen formula `useHelpers`
 * makes `cdh` for the ring and the curves, and `deltaAttrHelper` for the tables, so picture and
 * values describe the same two colors. The scan buttons and the actions menu stand below.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useDeltaEType } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useShouldShowCurves } from '@/app/hooks/useShouldShowCurves';
import { loadIntoColorSearch } from '@/navigation/actions/loadIntoSearch';
import { verticalScale } from '@/theme/scaling';
import { LeastHeight } from '@/ui/LeastHeight';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { AccountPrompt } from './AccountPrompt';
import { ComparedValues } from './cards/ComparedValues';
import { ComparedPictures } from './charts/ComparedPictures';
import { clearSide } from './current/clearSide';
import { useCompare } from './current/useCompare';
import { InspectionActions } from './InspectionActions';
import { DeltaECircleVisual } from './ring/DeltaECircleVisual';
import { ScanButtons } from './ScanButtons';
import { useHelpers } from './useHelpers';

/**
 * Used twice, for the least height of the page and for the height of the tables, which have to
 * agree.
 */
const valuesHeight = verticalScale(160);
/**
 * Unlike the other heights, this one isn't scaled. The picture has `flex: 1` and takes what the
 * fixed heights leave.
 */
const leastPicture = 250;

interface ComparePageProps {
  /** Whether the header lies over the page on iOS. */
  withHeaderInset?: boolean;
}

/**
 * `Comparison` is a component of its own so that its hooks don't run for an anonymous user.
 */
export const ComparePage = ({ withHeaderInset = true }: ComparePageProps) => (
  <OuterWrapper withHeaderInset={withHeaderInset}>
    {useCurrentUser().isAnonymous ? <AccountPrompt /> : <Comparison />}
  </OuterWrapper>
);

/** A standard and a sample side by side. */
function Comparison() {
  const navigation = useNavigation();
  const { standard, sample, inspection } = useCompare();
  const deltaEType = useDeltaEType();
  const showsCurves = useShouldShowCurves();
  const { cdh, deltaAttrHelper } = useHelpers({ standard, sample, deltaEType });
  // Hiding the curves also removes the cards for density, strength and metamerism, because
  // `hasCurves` is derived from this value.
  const spectralPair = showsCurves ? cdh.spectralPair : undefined;
  // The 70 in the least height matches the scan row before scaling: 50 for a button, 4 above it
  // and 16 asked for below. An empty side passes no function to the ring, since `standard && …`
  // then yields the missing value itself.
  return (
    <>
      <LeastHeight height={valuesHeight + verticalScale(70) + leastPicture}>
        <View style={styles.pictures}>
          <ComparedPictures spectralPair={spectralPair}>
            <DeltaECircleVisual
              deltaHelper={cdh}
              onClearStandard={standard && (() => clearSide('standard'))}
              onClearSample={sample && (() => clearSide('sample'))}
              onFindSimilarStandard={standard && (() => void loadIntoColorSearch(navigation, standard))}
              onFindSimilarSample={sample && (() => void loadIntoColorSearch(navigation, sample))}
            />
          </ComparedPictures>
        </View>
        <View style={styles.values}>
          <ComparedValues deltaAttrHelper={deltaAttrHelper} hasCurves={!!spectralPair} />
        </View>
        <ScanButtons hasStandard={standard !== undefined} />
      </LeastHeight>
      <InspectionActions inspection={inspection} />
    </>
  );
}

const styles = StyleSheet.create({
  pictures: { flex: 1, width: '100%' },
  values: { width: '100%', height: valuesHeight },
});

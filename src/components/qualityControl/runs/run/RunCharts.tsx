/*
 * Draws the charts of the active part behind the rest of the page. An urgent render repeats them
 * with the old values, and a later one that can be interrupted brings the new.
 */
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { meanGlossGU } from '@/qc/judging/gloss';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { verticalScale } from '@/theme/scaling';
import { StandardCharts } from '../../scanCharts/StandardCharts';

interface RunChartsProps {
  job: QCJob;
  part: QCJobStep;
  runStep: QCJobRunStep;
  /** Among the slots. */
  selectedScanIndex?: number;
}

/** The samples of a part against its standard. They come after everything else on the page, so that a new scan shows at once. */
export function RunCharts({ job, part, runStep, selectedScanIndex }: RunChartsProps) {
  // The initial `undefined` makes the first render show just an empty box that holds the place;
  // the charts follow in a second one.
  const shown = useDeferredValue<QCJobRunStep | undefined>(runStep, undefined);
  const shownPart = useDeferredValue(part);
  // Deferred like the run step, so that both change in the same render. A new index on old samples
  // could mark the wrong one.
  const shownIndex = useDeferredValue(selectedScanIndex);
  if (!shown) return <View style={styles.waiting} />;
  return (
    <View style={styles.charts}>
      <StandardCharts
        plotGlossDelta
        toleranceDomainsOnly
        job={job}
        jobStep={shownPart}
        scans={shown.colorSampleScans}
        selectedScanIndex={shownIndex}
        standard={shown.standard}
        glossTargetGU={meanGlossGU(shown.colorStandardScans ?? [])}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { height: verticalScale(240) },
  charts: { marginTop: verticalScale(10) },
});

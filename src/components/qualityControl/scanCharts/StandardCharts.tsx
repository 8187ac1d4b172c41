/*
 * Turns the scans of a part into color charts, a gloss strip and gloss bars, as far as its
 * tolerances and the props ask for them. Empty slots are dropped first, then standardScanData
 * works out the figures once, and ColorCharts and GlossChart only pick from them. The component is
 * memoized on its props, so scans must come as a new array when they change; one altered in place
 * would not be drawn anew by a render of the parent.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ColorProvider } from '@/color/ColorProvider';
import type { ColorReading } from '@/color/ColorReading';
import { strings } from '@/i18n/strings';
import { glossStripWindow } from '@/qc/analysis/glossStripWindow';
import { type StandardScanData, standardScanData } from '@/qc/analysis/standardScanData';
import { trimmedNumber } from '@/qc/analysis/trimmedNumber';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { conditionsSuffix, toleranceDomain } from '@/qc/settings/toleranceLabels';
import { scale, verticalScale } from '@/theme/scaling';
import { ChartPanel } from './ChartPanel';
import { CurveChart } from './CurveChart';
import { DeltaBarChart } from './DeltaBarChart';
import { GlossBarChart } from './GlossBarChart';
import { GlossScaleStrip } from './GlossScaleStrip';
import { RangeRing } from './RangeRing';
import { XYChart } from './XYChart';

interface StandardChartsProps {
  /** Null for a slot that is still empty. */
  scans: readonly (ColorReading | null)[];
  /** Among all slots. */
  selectedScanIndex?: number;
  /** What the scans are held against; without it their own average. */
  standard?: ColorProvider;
  /**
   * Its tolerances decide which of the color and gloss charts appear.
   */
  jobStep: QCJobStep;
  job?: QCJob;
  centroidName?: string;
  /** How far gloss is off, in place of gloss itself. */
  plotGlossDelta?: boolean;
  /** Only what the part has limits for. */
  toleranceDomainsOnly?: boolean;
  /**
   * Null leaves out the strip but not the gloss bars. A target of 0 counts as a target.
   */
  glossTargetGU?: number | null;
}

/** The scans of a part in charts. */
export const StandardCharts = memo(function StandardCharts({
  scans,
  selectedScanIndex: selectedSlot,
  standard,
  jobStep,
  job,
  centroidName = 'standard',
  plotGlossDelta = false,
  toleranceDomainsOnly = false,
  glossTargetGU = null,
}: StandardChartsProps) {
  // From here on scans are counted without the empty slots, and so are the indexes in data.
  const present = scans.filter((scan) => scan !== null);
  const data = standardScanData({ scans: present, standard, jobStep, job, glossTargetGU });
  if (present.length === 0) return null;
  // Turns a slot into a place among the present scans by counting the filled slots before it. With
  // the slots [scan, null, scan], slot 2 becomes index 1. An empty or absent slot selects nothing.
  const selectedScanIndex =
    selectedSlot !== undefined && scans[selectedSlot]
      ? scans.slice(0, selectedSlot).filter(Boolean).length
      : undefined;
  const { tolerances } = jobStep.settings;
  const domains = tolerances.map(toleranceDomain);
  // Gloss needs a limit of its own to appear at all, even where the scans carry gloss. Color is
  // left out only if toleranceDomainsOnly is set and no color limit exists.
  const judgesGloss = domains.includes('gloss');
  const judgesColor = domains.includes('color');
  // A scan without gloss adds nothing, while a gloss of 0 is kept, as ?? replaces only null and
  // undefined.
  const glossValues = data.rows.flatMap(({ gloss }) => gloss ?? []);
  return (
    <View style={styles.charts}>
      {(!toleranceDomainsOnly || judgesColor) && (
        <ColorCharts data={data} selectedScanIndex={selectedScanIndex} centroidName={centroidName} />
      )}
      {judgesGloss && plotGlossDelta && glossTargetGU !== null && glossValues.length > 0 && (
        <ChartPanel title={strings.quality_control.gloss_section_title}>
          <GlossScaleStrip
            values={glossValues}
            mean={data.glossMean}
            window={glossStripWindow({ target: glossTargetGU, entries: tolerances })}
          />
        </ChartPanel>
      )}
      {judgesGloss && (
        <GlossChart data={data} selectedScanIndex={selectedScanIndex} plotGlossDelta={plotGlossDelta} />
      )}
    </View>
  );
});

interface ScanChartsProps {
  data: StandardScanData;
  /**
   * Counts among the present scans, unlike the prop of the same name on StandardCharts.
   */
  selectedScanIndex?: number;
}

/**
 * Bars and scatter charts need at least two scans; with a single one only the reflectance is left.
 */
function ColorCharts({ data, selectedScanIndex, centroidName }: ScanChartsProps & { centroidName: string }) {
  const { space, unit, standIn } = data;
  const conditions = standIn ? conditionsSuffix(standIn) : '';
  const isOKLab = space === 'oklab';
  // Both scatter charts share one range, so that distances can be compared between them. Signs
  // don't matter here, as only the distance from the origin counts.
  const furthest = [...data.dB_dA_data, ...data.dL_dC_data].flatMap(({ x, y }) => [Math.abs(x), Math.abs(y)]);
  // The floor of 2.9 units keeps the widest ring, with its radius of 2.5 units, inside the plot.
  // With a unit of 1, a furthest value of 2.4 gives 3.4, while one of 1 stays at 2.9.
  const scatter = {
    selectedScanIndex,
    axisRange: Math.max(2.9 * unit, ...furthest.map((value) => value + unit)),
    ...(isOKLab && { xTickCount: 5, tickFormat: (value: number) => trimmedNumber(value, 3) }),
  };
  // Gives " (OKLab) to standard", for example, followed by the conditions if there is a standIn.
  const titleEnd = `${isOKLab ? ' (OKLab)' : ''} to ${centroidName}${conditions}`;
  return (
    <>
      {data.rows.length > 1 && (
        <>
          <DeltaBarChart
            data={data.deltaData}
            selectedScanIndex={selectedScanIndex}
            unit={data.deltaSymbol}
            suffix={conditions}
            digits={isOKLab ? 4 : 2}
          />
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
            <XYChart
              {...scatter}
              data={data.dB_dA_data}
              title={`∆b vs ∆a${titleEnd}`}
              xAxisTitle="∆a"
              yAxisTitle="∆b"
              Rings={<RangeRing xRadius={1.5 * unit} yRadius={1.5 * unit} />}
            />
            <XYChart
              {...scatter}
              data={data.dL_dC_data}
              title={`∆L vs ∆C${titleEnd}`}
              xAxisTitle="∆C"
              yAxisTitle="∆L"
              Rings={<RangeRing xRadius={2.5 * unit} yRadius={1.5 * unit} />}
            />
          </ScrollView>
        </>
      )}
      <CurveChart
        data={data.curveData}
        selectedScanIndex={selectedScanIndex}
        title="Reflectance"
        centroidCurveData={data.centroidCurveData}
      />
    </>
  );
}

/**
 * Shows one chart at most.
 */
function GlossChart({
  data,
  selectedScanIndex,
  plotGlossDelta,
}: ScanChartsProps & { plotGlossDelta: boolean }) {
  // If offsets are asked for but the data has none, this falls through to plain gloss, and without
  // gloss to nothing.
  if (plotGlossDelta && data.hasGlossDelta)
    return (
      <GlossBarChart
        data={data.glossDeltaData}
        selectedScanIndex={selectedScanIndex}
        title="scan # vs ΔGU"
        yAxisLabel={strings.quality_control.chart_gloss_axis}
        mean={data.glossDeltaMean}
      />
    );
  return data.hasGloss ? (
    <GlossBarChart
      data={data.glossData}
      selectedScanIndex={selectedScanIndex}
      title="scan # vs Gloss"
      mean={data.glossMean}
    />
  ) : null;
}

const styles = StyleSheet.create({
  charts: { gap: verticalScale(10) },
  row: { gap: scale(10) },
});

/*
 * Lists the drift maps of a part, each as a block with a title, a card and, if it can be hidden, a
 * button for that. A block is known by the key of its group, which is also what onHideGroup gets
 * and what the chart id for the pulse is made from.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { type ScatterGroup, scatterGroupSuffix } from '@/qc/analysis/runCentroidScatter';
import { scatterChartId } from '@/qc/analysis/trendChartKeys';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import { HideChartButton } from '../trends/HideChartButton';
import { MovingBlock } from '../trends/MovingBlock';
import { PulseOverlay } from '../trends/PulseOverlay';
import { DriftScatterGroupCard } from './DriftScatterGroupCard';

interface DriftScatterSectionProps {
  /** Each with a point at least. */
  groups: readonly ScatterGroup[];
  /**
   * Left out where maps can't be hidden; then the button is missing.
   */
  onHideGroup?: (groupKey: string) => void;
  onScrubInteractionChange: (isScrubbing: boolean) => void;
  /** The chart that lights up. */
  pulseId?: string;
}

export const driftMapTitle = (group: ScatterGroup): string =>
  strings.quality_control.drift_scatter_title + scatterGroupSuffix(group);

/** With other runs, playback begins anew. */
const historyKey = ({ points }: ScatterGroup): string =>
  [points[0]?.runNumber, points.at(-1)?.runNumber, points.length].join();

/** The drift maps of a part. */
export function DriftScatterSection({
  groups,
  onHideGroup,
  onScrubInteractionChange,
  pulseId,
}: DriftScatterSectionProps) {
  // The block keeps its key while the card has one of its own, made from the first run, the last
  // run and the count. When run 10 joins five points from 3 to 9, it changes from "3,9,5" to
  // "3,10,6", and the card is mounted afresh. That is needed because usePlayback sets its position
  // only on mounting. The overlay comes last, so that it is drawn over the card.
  return groups.map((group) => (
    <MovingBlock key={group.key} style={styles.block}>
      <View style={styles.heading}>
        <Text primary bold large style={styles.title}>
          {driftMapTitle(group)}
        </Text>
        {onHideGroup && <HideChartButton onPress={() => onHideGroup(group.key)} />}
      </View>
      <DriftScatterGroupCard
        key={historyKey(group)}
        group={group}
        onScrubInteractionChange={onScrubInteractionChange}
      />
      {pulseId === scatterChartId(group.key) && <PulseOverlay />}
    </MovingBlock>
  ));
}

const styles = StyleSheet.create({
  block: { gap: verticalScale(8) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: scale(8), paddingRight: scale(8) },
  title: { flex: 1 },
});

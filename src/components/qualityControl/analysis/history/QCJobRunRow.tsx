/*
 * Renders one run as a tappable block: its number, short id, date and owner, then the results of
 * its parts. The row holds a single piece of state, whether the parts are expanded, and passes it
 * on to the squares. Presses go up through callbacks, so the row itself neither navigates nor
 * reads the store. A run with a single value takes a simpler form that has nothing to expand.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { strings } from '@/i18n/strings';
import type { AnalysedPart } from '@/qc/analysis/JobAnalysis';
import { hasSingleValue, partSquares } from '@/qc/analysis/partSquares';
import { shortRunId } from '@/qc/analysis/shortRunId';
import { reportsAvailable } from '@/qc/exports/runShareActions';
import type { RunStepOutline } from '@/qc/records/outlines';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { TapArea } from '@/ui/TapArea';
import { Text } from '@/ui/text/Text';
import { PartResultSquares } from './PartResultSquares';

interface QCJobRunRowProps {
  jobRun: QCJobRun;
  jobRunSteps: readonly RunStepOutline[];
  jobSteps: readonly AnalysedPart[];
  /**
   * Called from the row as a whole and from its title, which is a button of its own.
   */
  onPress: () => void;
  /**
   * Passed on to the squares, which can't be pressed without it.
   */
  onPartPress?: (partUUID: string) => void;
  /**
   * The share button needs both this callback and steps for which reportsAvailable holds.
   */
  onExport?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The completion date is shown for finished runs only. Others say 'in progress', even if they have
 * been completed once before.
 */
const JobRunDateText = ({ jobRun }: { jobRun: QCJobRun }) => (
  <Text bold medium color={themeProvider.colors.primary.contentSubtle}>
    {jobRun.isFinished ? jobRun.shortCompletedAt.trim() : 'in progress'}
  </Text>
);

function OwnerText({ jobRun: { owner } }: { jobRun: QCJobRun }) {
  const { email } = useCurrentUser();
  // The owner has to equal the email of the current user exactly. Otherwise the line names the
  // owner as recorded.
  const isOwn = owner !== '' && owner === email;
  return (
    <Text numberOfLines={1} textSize={themeProvider.textSizes.small} color="#909090">
      {` performed by ${isOwn ? 'you' : owner}`}
    </Text>
  );
}

/** A run with the result of each part. */
export function QCJobRunRow(props: QCJobRunRowProps) {
  const { jobRun, jobRunSteps, jobSteps, onPress, onPartPress, onExport, style } = props;
  // Kept by the row itself, so a row that a list unmounts while scrolling comes back collapsed.
  const [isExpanded, setExpanded] = useState(false);
  // With a single value the toggle is left out and the squares are told to be expanded, so the
  // value is seen without a tap.
  const flattened = hasSingleValue(jobRunSteps, jobSteps);
  const { primary } = themeProvider.colors;
  const { part_detail_header, part_summary_header } = strings.quality_control;
  // Serves as the visible title and as the label of the toggle. The arrow is added to the visible
  // one alone, so it isn't read aloud.
  const partsTitle = isExpanded ? part_detail_header : part_summary_header;
  return (
    // Each of the buttons in it can be reached by itself.
    <TapArea onPress={onPress} style={[styles.row, style]}>
      <View style={styles.line}>
        <Pressable role="button" hitSlop={verticalScale(12)} onPress={onPress}>
          <Text primary bold large>{`Run ${jobRun.runNumber}`}</Text>
        </Pressable>
        <Text
          numberOfLines={1}
          textSize={themeProvider.textSizes.small}
          color={primary.contentSubtle}
          style={styles.id}
        >
          {`(${shortRunId(jobRun)})`}
        </Text>
        <JobRunDateText jobRun={jobRun} />
        {onExport && reportsAvailable(jobRunSteps) && (
          <Pressable
            role="button"
            aria-label={strings.palettes.share_palette}
            hitSlop={{ top: 13, bottom: 13, left: 8, right: 16 }}
            onPress={onExport}
          >
            <Ionicons name="share-outline" size={18} color={brantixColorDefs.blue} />
          </Pressable>
        )}
      </View>
      <OwnerText jobRun={jobRun} />
      {!flattened && (
        <Pressable
          role="button"
          aria-label={partsTitle}
          aria-expanded={isExpanded}
          hitSlop={verticalScale(6)}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.toggle}
        >
          <Text medium color={primary.contentSubtle}>
            {`${isExpanded ? '▾' : '▸'} ${partsTitle}`}
          </Text>
        </Pressable>
      )}
      <PartResultSquares
        squares={partSquares(jobRunSteps, jobSteps)}
        expanded={isExpanded || flattened}
        flattened={flattened}
        onPartPress={onPartPress}
      />
    </TapArea>
  );
}

const styles = StyleSheet.create({
  row: { padding: scale(12), gap: verticalScale(6) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  id: { flex: 1 },
  toggle: { alignSelf: 'flex-start', paddingVertical: verticalScale(6) },
});

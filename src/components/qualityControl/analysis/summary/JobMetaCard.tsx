/*
 * Sums up a job in a card with its name, its notes and a small map of its parts. The notes and the
 * map are left out when there is nothing to show in them. Pressing a part in the map passes that
 * part to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { AnalysedPart } from '@/qc/analysis/JobAnalysis';
import type { QCJob } from '@/qc/records/QCJob';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { QCJobMiniMap } from '../../kit/QCJobMiniMap';

interface JobMetaCardProps {
  job: QCJob;
  jobSteps: readonly AnalysedPart[];
  /**
   * Gets the part itself. The map reports an index, which is looked up in the same array the map
   * was given, so both must keep the same order.
   */
  onViewPart: (part: AnalysedPart) => void;
}

/** What the job is. */
export function JobMetaCard({ job, jobSteps, onViewPart }: JobMetaCardProps) {
  const { colors, textSizes } = themeProvider;
  return (
    <View style={[styles.card, { backgroundColor: colors.navigation.background }]}>
      <Text primary bold textSize={textSizes.massive_plus}>
        {job.name}
      </Text>
      {job.notes !== '' && (
        <Text medium color={colors.primary.contentSubtle}>
          {job.notes}
        </Text>
      )}
      {jobSteps.length > 0 && (
        <View>
          <Text color={colors.primary.contentSubtle} textSize={textSizes.small} style={styles.label}>
            {strings.quality_control.summary_parts}
          </Text>
          <QCJobMiniMap
            parts={jobSteps}
            previewSize={verticalScale(28)}
            onIndexSelected={(index) => onViewPart(jobSteps[index])}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: verticalScale(6), padding: scale(12), borderRadius: 8 },
  label: { marginBottom: verticalScale(6) },
});

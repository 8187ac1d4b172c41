/*
 * Shows a picture of the job's instrument family, and beside it the family's label with the mode
 * that was measured in. The mode is worked out from the job and its runs together.
 */
import { StyleSheet, View } from 'react-native';
import { measuredMode } from '@/qc/analysis/measuredMode';
import { familyLabel } from '@/qc/instruments/InstrumentFamily';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { FamilyPicture } from '../../kit/FamilyPicture';

interface InstrumentCardProps {
  job: QCJob;
  jobRuns: readonly QCJobRun[];
}

/** What the job is measured with, if that is known. */
export function InstrumentCard({ job, jobRuns }: InstrumentCardProps) {
  const { instrumentFamily } = job;
  // Without a family there is no card at all, so the mode isn't shown by itself either.
  if (!instrumentFamily) return null;
  // Filtering drops a missing mode before joining, so the label then stands alone without a
  // trailing dot.
  const text = [familyLabel(instrumentFamily), measuredMode(job, jobRuns)].filter(Boolean).join(' · ');
  return (
    <View style={[styles.card, { backgroundColor: themeProvider.colors.navigation.background }]}>
      <FamilyPicture family={instrumentFamily} size={scale(36)} />
      <Text primary medium style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    marginTop: verticalScale(8),
    padding: scale(12),
    borderRadius: 8,
  },
  text: { flex: 1 },
});

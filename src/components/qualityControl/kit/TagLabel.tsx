/*
 * Draws small rounded labels on a coloured ground, and with them the row that tells whether a job
 * is a draft or published. The text colour is derived from the ground colour, so a caller picks
 * just one colour.
 */
import { StyleSheet, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import type { QCJob } from '@/qc/records/QCJob';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface TagLabelProps {
  title?: string;
  color?: string;
}

export const TagLabel = ({ title = '', color = '#FFFFFF' }: TagLabelProps) => (
  <View style={[styles.tag, { backgroundColor: color }]}>
    <Text textSize={themeProvider.textSizes.small} center color={contrastingHex(color)}>
      {title}
    </Text>
  </View>
);

/**
 * The two flags are tested apart from each other, so a job with neither gives an empty row.
 */
export const JobTags = ({ job }: { job: QCJob }) => (
  <View style={styles.row}>
    {job.isDraft && <TagLabel title="Draft" color={brantixColorDefs.yellow} />}
    {job.isPublished && <TagLabel title="Published" color={brantixColorDefs.green} />}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(6) },
  tag: { borderRadius: 100, paddingHorizontal: scale(10), paddingVertical: verticalScale(2) },
});

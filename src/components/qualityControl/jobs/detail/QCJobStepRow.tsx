/*
 * Draws one part of a job as a row that can be pressed: a colour square, the name, the notes and a
 * last line. Whether the part has a colour standard decides both the square and that last line,
 * which is either the readout of the standard or a badge saying there is no data. The readout is a
 * component of its own, so its hook runs only for parts with a standard without breaking the order
 * of hooks in the row.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/i18n/strings';
import { standardBatchForStep } from '@/qc/instruments/jobInstrument';
import { meanGlossGU } from '@/qc/judging/gloss';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { StandardReadout } from '../../readout/StandardReadout';
import { useReadoutChannels } from '../../readout/useReadoutChannels';
import { standardHex } from './standardHex';

interface QCJobStepRowProps {
  part: QCJobStep;
  /** The name, or its number for a part without one. */
  name: string;
  job: QCJob;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function QCJobStepRow({ part, name, job, onPress, style }: QCJobStepRowProps) {
  const { primary } = themeProvider.colors;
  const isDefined = part.hasColorStandardDefinition;
  // A standard with a known colour, say #336699, fills the square with it. If no colour can be
  // had, the square takes the theme's background, and without a standard it is only a dashed
  // outline.
  const square = isDefined
    ? { backgroundColor: standardHex(part, job) ?? primary.background }
    : { ...styles.dashed, borderColor: primary.border };
  return (
    <Pressable role="button" onPress={onPress} style={[styles.row, style]}>
      <View style={[styles.square, square]} />
      <View style={styles.texts}>
        <Text bold medium color={primary.content} numberOfLines={2}>
          {name}
        </Text>
        {part.notes !== '' && (
          <Text color={primary.contentSubtle} textSize={themeProvider.textSizes.small} numberOfLines={2}>
            {part.notes}
          </Text>
        )}
        {isDefined ? (
          <PartReadout part={part} job={job} />
        ) : (
          <View style={[styles.badge, styles.dashed, { borderColor: primary.border }]}>
            <Text color={primary.contentSubtle} textSize={themeProvider.textSizes.small}>
              {strings.quality_control.part_no_data}
            </Text>
          </View>
        )}
      </View>
      <FontAwesome name="angle-right" size={scale(18)} color={primary.contentSubtle} />
    </Pressable>
  );
}

/**
 * The illuminant and observer come from the part's settings, while the other readout settings come
 * from the job.
 */
function PartReadout({ part, job }: { part: QCJobStep; job: QCJob }) {
  const { illuminant, observer } = part.settings;
  const channels = useReadoutChannels({
    source: part.standard,
    batch: standardBatchForStep(part, job),
    settings: job.settings,
    illuminant,
    observer,
  });
  // Missing scans count as an empty list.
  const glossGU = meanGlossGU(part.colorStandardScans ?? []);
  // Gloss is compared with undefined and not tested for truth, so a mean of 0 still shows. Either
  // value is enough for a readout: no channels and a gloss of 85 draw the gloss alone.
  if (channels.length === 0 && glossGU === undefined) return null;
  return (
    <StandardReadout channels={channels} glossGU={glossGU} textColor={themeProvider.colors.primary.content} />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: verticalScale(56),
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(10),
  },
  square: { width: scale(36), height: scale(36), borderRadius: 6 },
  dashed: { borderWidth: 1, borderStyle: 'dashed' },
  texts: { flex: 1, gap: verticalScale(3) },
  badge: { alignSelf: 'flex-start', borderRadius: 4, paddingHorizontal: scale(8), paddingVertical: 2 },
});

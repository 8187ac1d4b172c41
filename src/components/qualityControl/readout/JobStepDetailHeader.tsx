/*
 * Draws the head of a part's page: name and notes as fields or as plain text, and below them the
 * values of its standard. The part's conditions and the batch are settled first, and both the
 * background and the readout start from them. If there are samples, the standard is read together
 * with them instead of alone. The text colour is derived from the background, so the background
 * has to be known before any text is styled.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ColorProvider } from '@/color/ColorProvider';
import { contrastingHex } from '@/color/contrastingHex';
import { readAlone, sharedBatch } from '@/color/delta/sharedBatch';
import { resolveStepBatch } from '@/qc/instruments/jobInstrument';
import { meanGlossGU } from '@/qc/judging/gloss';
import type { QCJobSettings } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { resolveEntryConditions } from '@/qc/settings/conditions';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { type Draft, DraftField } from '../kit/DraftField';
import { StandardReadout } from './StandardReadout';
import { useReadoutChannels } from './useReadoutChannels';

interface JobStepDetailHeaderProps {
  part: QCJobStep;
  /** As the user sees it. */
  partName: string;
  /** The mode of the job; without it, that of the part counts. */
  measurementMode?: string;
  /**
   * Decides the colour format and the CMYK profile of the readout, and comes first for its
   * conditions. The background doesn't depend on it.
   */
  jobSettings?: QCJobSettings;
  /** What the standard is compared with on the same page. */
  samples?: readonly ColorProvider[];
  /** Lets the user write name and notes. */
  texts?: { name: Draft; notes: Draft; onTyping: () => void };
  /**
   * Applied last, so it can override the margins and even the background.
   */
  style?: StyleProp<ViewStyle>;
}

/** Name and notes of a part, on the colour of its standard. */
export function JobStepDetailHeader({
  part,
  partName,
  measurementMode,
  jobSettings,
  samples = [],
  texts,
  style,
}: JobStepDetailHeaderProps) {
  const { settings, standard, colorStandardScans } = part;
  // The conditions come from the part's settings alone. An empty measurementMode falls back to the
  // part's mode just as a missing one does, because of the || operator.
  const wanted = {
    ...resolveEntryConditions(settings, settings),
    batch: resolveStepBatch(measurementMode || settings.measurementMode, part.standardBatches) ?? null,
  };
  // The standard has to be in the list itself, as it is read from the same batch as the samples.
  // Without a standard or without samples this stays undefined, and the standard is read alone.
  const compared = standard && samples.length > 0 ? [standard, ...samples] : undefined;
  const channels = useReadoutChannels({ ...wanted, source: standard, compared, settings: jobSettings });
  // Undefined means that there is no gloss to show. A mean of 0 is still shown, as the check
  // further down compares with undefined.
  const glossGU = meanGlossGU(colorStandardScans ?? []);

  const { labOf } = compared ? sharedBatch(compared, wanted) : readAlone(wanted);
  const background = standard ? labOf(standard).hex() : themeProvider.colors.navigation.background;
  const color = contrastingHex(background);
  const name = { color, fontSize: themeProvider.textSizes.massive };
  const notes = { color, fontSize: themeProvider.textSizes.large };
  // Shared by both fields. The placeholder appends an alpha of 99 to the text colour, about 60
  // percent, which works only if contrastingHex gives six digits: '#ffffff' becomes '#ffffff99'.
  const field = {
    multiline: true,
    scrollEnabled: false,
    placeholderTextColor: `${color}99`,
    onTyping: texts?.onTyping,
  };
  return (
    <View style={[styles.header, { backgroundColor: background }, style]}>
      {texts ? (
        <>
          <DraftField
            {...field}
            draft={texts.name}
            placeholder="Name?"
            aria-label="Name?"
            // A name has no line breaks, but long ones wrap.
            submitBehavior="blurAndSubmit"
            style={[styles.field, styles.name, name]}
          />
          <DraftField
            {...field}
            draft={texts.notes}
            placeholder="add notes here"
            aria-label="add notes here"
            style={[styles.field, notes]}
          />
        </>
      ) : (
        <>
          <Text style={[styles.name, name]}>{partName}</Text>
          {part.notes ? <Text style={notes}>{part.notes}</Text> : null}
        </>
      )}
      {(channels.length > 0 || glossGU !== undefined) && (
        <StandardReadout channels={channels} glossGU={glossGU} textColor={color} style={styles.readout} />
      )}
    </View>
  );
}

// Fields of phones grow with their text; browsers have to be told.
const growing = { fieldSizing: 'content' };

const styles = StyleSheet.create({
  header: {
    borderRadius: 8,
    marginTop: verticalScale(10),
    paddingHorizontal: scale(14),
    paddingVertical: verticalScale(12),
  },
  field: { ...growing, padding: 0, minHeight: 32, marginBottom: verticalScale(2) },
  name: { fontWeight: 'bold' },
  readout: { marginTop: verticalScale(10) },
});

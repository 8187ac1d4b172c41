import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { useNotesDraft } from '@/app/hooks/useNotesDraft';
import { contrastingHex } from '@/color/contrastingHex';
import { resolveStepBatch } from '@/qc/instruments/jobInstrument';
import { meanGlossGU } from '@/qc/judging/gloss';
import type { QCJobSettings } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { resolveEntryConditions } from '@/qc/settings/conditions';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { TextField, type TextFieldProps } from '@/ui/inputs/TextField';
import { Text } from '@/ui/text/Text';
import { StandardReadout } from './StandardReadout';
import { useReadoutChannels } from './useReadoutChannels';

type Draft = ReturnType<typeof useNotesDraft>;

interface JobStepDetailHeaderProps {
  part: QCJobStep;
  /** As the user sees it. */
  partName: string;
  /** Of the job; without it that of the part. */
  measurementMode?: string;
  jobSettings?: QCJobSettings;
  /** Lets the user write name and notes. */
  texts?: { name: Draft; notes: Draft };
  style?: StyleProp<ViewStyle>;
}

/** Name and notes of a part, on the colour of its standard. */
export function JobStepDetailHeader({
  part,
  partName,
  measurementMode,
  jobSettings,
  texts,
  style,
}: JobStepDetailHeaderProps) {
  const { settings, standard, colorStandardScans } = part;
  const { illuminant, observer } = resolveEntryConditions(settings, settings);
  const batch = resolveStepBatch(measurementMode || settings.measurementMode, part.standardBatches) ?? null;
  const channels = useReadoutChannels({
    source: standard,
    illuminant,
    observer,
    batch,
    settings: jobSettings,
  });
  const glossGU = meanGlossGU(colorStandardScans ?? []);

  const background =
    part.colorStandardHex(illuminant, observer, batch) ?? themeProvider.colors.navigation.background;
  const color = contrastingHex(background);
  const name = { color, fontSize: themeProvider.textSizes.massive };
  const notes = { color, fontSize: themeProvider.textSizes.large };
  return (
    <View style={[styles.header, { backgroundColor: background }, style]}>
      {texts ? (
        <>
          <DraftField
            draft={texts.name}
            placeholder="Name?"
            // A name has no line breaks, but long ones wrap.
            submitBehavior="blurAndSubmit"
            placeholderTextColor={`${color}99`}
            style={[styles.name, name]}
          />
          <DraftField
            draft={texts.notes}
            placeholder="add notes here"
            placeholderTextColor={`${color}99`}
            style={notes}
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

const DraftField = ({ draft, style, ...props }: TextFieldProps & { draft: Draft }) => (
  <TextField
    {...props}
    multiline
    scrollEnabled={false}
    value={draft.text}
    onChangeText={draft.type}
    onBlur={draft.store}
    aria-label={props.placeholder}
    style={[styles.field, style]}
  />
);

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

import { StyleSheet, View } from 'react-native';
import { useNotesDraft } from '@/app/hooks/useNotesDraft';
import { strings } from '@/i18n/strings';
import type { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { TextField } from '@/ui/inputs/TextField';
import { type MiniMapPart, QCJobMiniMap } from '../../kit/QCJobMiniMap';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { InstrumentFamilyRow, JobColorFormatRow } from './jobSettingRows';

interface JobDetailHeaderProps {
  job: QCJob;
  parts: readonly MiniMapPart[];
  /** Of a published job: its parts can't be changed any more, and its texts only by the owner. */
  settingsMode?: boolean;
  /** Shows the texts alone, as they are. */
  disabled?: boolean;
  onIndexSelected?: (index: number) => void;
}

/** Of a text that could not be stored the draft says so, and keeps it. */
async function store(changes: Parameters<typeof QCData.qcStore.updateJob>[0]): Promise<void> {
  if (!(await QCData.qcStore.updateJob(changes))) throw new Error('The job was not stored.');
}

/** Name and notes of a job, its parts at a glance, and how it is measured and written. */
export function JobDetailHeader(props: JobDetailHeaderProps) {
  const { job, parts, settingsMode = false, disabled = false, onIndexSelected } = props;
  const { uuid } = job;
  const name = useNotesDraft(job.name, (text) => store({ uuid, name: text }));
  const notes = useNotesDraft(job.notes, (text) => store({ uuid, notes: text }));
  const isEditable = !disabled && (!settingsMode || job.isOwnedByCurrentUser);
  const { colors, textSizes } = themeProvider;
  const color = colors.primary.content;
  return (
    <View>
      <TextField
        aria-label="name"
        editable={isEditable}
        returnKeyType="done"
        value={name.text}
        onChangeText={name.type}
        onBlur={name.store}
        style={[styles.name, { color, fontSize: textSizes.massive_plus }]}
      />
      {(isEditable || notes.text !== '') && (
        <TextField
          multiline
          scrollEnabled={false}
          aria-label="notes"
          placeholder="notes"
          placeholderTextColor={colors.primary.contentSubtle}
          editable={isEditable}
          value={notes.text}
          onChangeText={notes.type}
          onBlur={notes.store}
          style={[styles.notes, { color, fontSize: textSizes.large }]}
        />
      )}
      {parts.some((part) => part.hasColorStandardDefinition) && (
        <QCJobMiniMap parts={parts} onIndexSelected={onIndexSelected} style={styles.parts} />
      )}
      {!disabled && (
        <>
          <QCSectionHeader title={strings.quality_control.instrument_family} />
          <InstrumentFamilyRow job={job} readOnly={settingsMode} />
          <QCSectionHeader title={strings.settings.color_format} />
          <JobColorFormatRow job={job} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  name: { fontWeight: 'bold', padding: 0, minHeight: 44 },
  notes: { padding: 0, minHeight: 32 },
  parts: { marginTop: verticalScale(10) },
});

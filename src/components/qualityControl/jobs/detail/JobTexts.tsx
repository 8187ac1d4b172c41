/*
 * Shows a job's name and notes, either as plain texts or as fields whose drafts are written to the
 * QC store. Both forms take their styles from looks, so a job looks alike whether or not it can be
 * edited. Each field has a draft of its own, while one done button serves both.
 */
import { StyleSheet, View } from 'react-native';
import { useNotesDraft } from '@/app/hooks/useNotesDraft';
import type { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { DraftField } from '../../kit/DraftField';
import { menuButton } from '../../kit/headerButtons';
import { useDoneButton } from '../../kit/useDoneButton';

interface JobTextsProps {
  job: QCJob;
}

/**
 * A function, so that colours and text sizes are read from the theme at each render and not once
 * when the module loads.
 */
const looks = () => {
  const { colors, textSizes } = themeProvider;
  const color = colors.primary.content;
  return {
    name: [styles.name, { color, fontSize: textSizes.massive_plus }],
    notes: [styles.notes, { color, fontSize: textSizes.large }],
  };
};

/** Name and notes of a job that the user can't change. */
export function JobTexts({ job: { name, notes } }: JobTextsProps) {
  const look = looks();
  return (
    <View style={styles.readOnly}>
      <Text role="heading" numberOfLines={2} style={look.name}>
        {name}
      </Text>
      {notes !== '' && <Text style={look.notes}>{notes}</Text>}
    </View>
  );
}

/** Fails for a text that could not be stored: the draft says so, and keeps it. */
async function store(changes: Parameters<typeof QCData.qcStore.updateJob>[0]): Promise<void> {
  // updateJob tells of a failure by its result, and throwing turns that into a rejected promise.
  if (!(await QCData.qcStore.updateJob(changes))) throw new Error('The job was not stored.');
}

/** Name and notes of a job while they are written. */
export function JobTextFields({ job }: JobTextsProps) {
  const { uuid } = job;
  // Each draft sends the UUID and its own text only, so storing a name carries no older notes
  // along.
  const name = useNotesDraft(job.name, (text) => store({ uuid, name: text }));
  const notes = useNotesDraft(job.notes, (text) => store({ uuid, notes: text }));
  const { startEditing, endEditing } = useDoneButton([name, notes], menuButton);
  const look = looks();
  const field = { onTyping: startEditing, onBlur: endEditing };
  return (
    <>
      <DraftField {...field} draft={name} returnKeyType="done" aria-label="name" style={look.name} />
      <DraftField
        {...field}
        draft={notes}
        multiline
        scrollEnabled={false}
        aria-label="notes"
        placeholder="notes"
        placeholderTextColor={themeProvider.colors.primary.contentSubtle}
        style={look.notes}
      />
    </>
  );
}

const styles = StyleSheet.create({
  readOnly: { gap: verticalScale(4), paddingTop: verticalScale(6), pointerEvents: 'none' },
  name: { fontWeight: 'bold', padding: 0, minHeight: 44 },
  notes: { padding: 0, minHeight: 32 },
});

import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { QCJob } from '@/qc/records/QCJob';
import { verticalScale } from '@/theme/scaling';
import { type MiniMapPart, QCJobMiniMap } from '../../kit/QCJobMiniMap';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { JobTextFields, JobTexts } from './JobTexts';
import { InstrumentFamilyRow, JobColorFormatRow } from './jobSettingRows';

interface JobDetailHeaderProps {
  job: QCJob;
  parts: readonly MiniMapPart[];
  /** The job is published: its parts can't be changed any more, and its texts only by the owner. */
  settingsMode?: boolean;
  /** Shows the texts alone, as they are. */
  disabled?: boolean;
  onIndexSelected?: (index: number) => void;
}

/** Name and notes of a job, its parts at a glance, and how it is measured and written. */
export function JobDetailHeader(props: JobDetailHeaderProps) {
  const { job, parts, settingsMode = false, disabled = false, onIndexSelected } = props;
  const isEditable = !disabled && (!settingsMode || job.isOwnedByCurrentUser);
  return (
    <View style={styles.header}>
      {isEditable ? <JobTextFields job={job} /> : <JobTexts job={job} />}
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
  // Above the results of a published job, which scroll below it.
  header: { pointerEvents: 'box-none' },
  parts: { marginTop: verticalScale(10) },
});

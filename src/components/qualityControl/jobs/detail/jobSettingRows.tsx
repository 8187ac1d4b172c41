/*
 * Shows two settings of a job as rows that lead to the pages where they are changed. Both rows
 * build one line of text and leave the drawing to SettingRow. They lock differently: the
 * instrument by the readOnly its parent passes, the colour format by who owns the job. Only the
 * job's UUID goes along to the next page.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { profileFileLabel } from '@/color/cmyk/profileFileLabel';
import { colorFormatTitle, formatUsesConditions } from '@/color/readout/colorFormats';
import { strings } from '@/i18n/strings';
import { familyLabel } from '@/qc/instruments/InstrumentFamily';
import type { QCJob } from '@/qc/records/QCJob';
import { conditionsSuffix } from '@/qc/settings/toleranceLabels';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { FamilyPicture } from '../../kit/FamilyPicture';

interface SettingRowProps {
  text: string;
  icon?: ReactNode;
  readOnly: boolean;
  onPress: () => void;
}

/**
 * Being read-only shows in four ways at once: the press is disabled, the row is dimmed, the text
 * is paler and the arrow is gone.
 */
function SettingRow({ text, icon, readOnly, onPress }: SettingRowProps) {
  const { navigation, primary } = themeProvider.colors;
  return (
    <Pressable
      role="button"
      disabled={readOnly}
      aria-disabled={readOnly}
      onPress={onPress}
      style={[styles.row, { backgroundColor: navigation.background }, readOnly && styles.dimmed]}
    >
      {icon}
      <Text medium color={readOnly ? primary.contentSubtle : primary.content} style={styles.text}>
        {text}
      </Text>
      {!readOnly && <FontAwesome name="angle-right" size={scale(18)} color={primary.contentSubtle} />}
    </Pressable>
  );
}

interface JobRowProps {
  job: QCJob;
  readOnly?: boolean;
}

/** What the job is measured with. */
export function InstrumentFamilyRow({ job, readOnly = false }: JobRowProps) {
  const { navigate } = useNavigation();
  const { uuid: jobUUID, instrumentFamily, measurementMode } = job;
  // filter(Boolean) drops a missing mode, so a family without one shows its label alone, with no
  // separator after it. With mode M1 the text is the label followed by " · M1". Without a family,
  // the row asks the user to pick one.
  const text = instrumentFamily
    ? [familyLabel(instrumentFamily), measurementMode].filter(Boolean).join(' · ')
    : strings.quality_control.pick_family_required;
  return (
    <SettingRow
      text={text}
      icon={instrumentFamily && <FamilyPicture family={instrumentFamily} />}
      readOnly={readOnly}
      onPress={() => navigate('EditInstrumentFamily', { jobUUID })}
    />
  );
}

/** How the job writes colours; only its owner can change that. */
export function JobColorFormatRow({ job }: JobRowProps) {
  const { navigate } = useNavigation();
  // The app's own pair, used below for whatever the job leaves open.
  const [illuminant, observer] = useIlluminantAndObserver();
  const { colorFormat, cmykProfile, ...own } = job.settings;
  const title = colorFormatTitle(colorFormat);
  // Filled in one by one: a job with D50 and no observer keeps D50 and takes the observer of the
  // app.
  const conditions = { illuminant: own.illuminant ?? illuminant, observer: own.observer ?? observer };
  // Names the profile for CMYK only, and stays empty if none is set. It reaches the row only for
  // formats that don't use illuminant and observer; the others show those conditions instead.
  const printed = colorFormat === 'cmyk' && cmykProfile ? ` · ${profileFileLabel(cmykProfile)}` : '';
  return (
    <SettingRow
      text={title + (formatUsesConditions(colorFormat) ? conditionsSuffix(conditions) : printed)}
      readOnly={!job.isOwnedByCurrentUser}
      onPress={() => navigate('JobColorFormat', { jobUUID: job.uuid })}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    minHeight: 48,
    borderRadius: 8,
    paddingHorizontal: scale(14),
    paddingVertical: verticalScale(8),
  },
  dimmed: { opacity: 0.5 },
  text: { flex: 1 },
});

/*
 * Shows a card for each instrument family and, where the chosen family offers more than one mode,
 * a list of those modes. It keeps no choice of its own: family and mode come in as props, and a
 * tap answers through onChange with both together. A lock puts an alert between a tap on another
 * family and that answer, while a change of mode goes straight through.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useConnectedDeviceSupportedBatches } from '@/app/hooks/storeHooks';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { ChoiceRow } from '@/components/settings/rows/ChoiceRow';
import { RadioMark } from '@/components/settings/rows/RadioMark';
import { strings } from '@/i18n/strings';
import { sortMeasurementModesByPreference } from '@/instrument/modes/measurementModes';
import { getConnectedDeviceFamily } from '@/qc/instruments/classifyReadingInstrument';
import { familyLabel, isInstrumentFamily, SUPPORTED_MODES } from '@/qc/instruments/InstrumentFamily';
import { supportedModesForInstrumentFamily } from '@/qc/instruments/jobInstrument';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { FamilyPicture } from '../../kit/FamilyPicture';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import type { InstrumentLock } from './instrumentLock';

export interface JobInstrument {
  family: InstrumentFamily;
  /**
   * Left out when the family offers no mode at all.
   */
  measurementMode?: string;
}

interface InstrumentFamilyPickerProps {
  family?: InstrumentFamily;
  measurementMode?: string;
  onChange: (instrument: JobInstrument) => void;
  /**
   * Without it, families can be changed freely.
   */
  lock?: InstrumentLock;
}

/**
 * Object.keys gives plain strings, and the guard narrows them to families. The cards appear in the
 * order of these keys.
 */
const families = Object.keys(SUPPORTED_MODES).filter(isInstrumentFamily);

/** What a job is measured with, and in which mode. */
export function InstrumentFamilyPicker(props: InstrumentFamilyPickerProps) {
  const { family, measurementMode, onChange, lock } = props;
  const batches = useConnectedDeviceSupportedBatches();
  const connected = getConnectedDeviceFamily(useConnectedDeviceInfo());
  // The connected device's batches count only while that device is a 'brantix3'; in other cases
  // undefined is passed. The test looks at the connected family, not at the wanted one.
  const modesOf = (wanted: InstrumentFamily) =>
    supportedModesForInstrumentFamily(wanted, connected === 'brantix3' ? batches : undefined);
  // Without a family there are no modes to list. A single mode leaves nothing to choose, so the
  // section below needs at least two.
  const modes = family ? modesOf(family) : [];

  function choose(wanted: InstrumentFamily) {
    const offered = modesOf(wanted);
    // Keeps the current mode if the wanted family has it, else takes the first one offered. With
    // M1 current, a family offering M0 and M1 keeps M1, and one offering M0 and M2 goes to M0.
    const mode = offered.find((offeredMode) => offeredMode === measurementMode) ?? offered[0];
    const change = () => onChange({ family: wanted, measurementMode: mode });
    // The lock guards only a move to another family. A tap on the current one still reports, which
    // fills in a mode if none was set.
    if (!lock || wanted === family) return change();
    const { title, message, confirm } = lock;
    // A lock without confirm can't be overridden: the alert only explains, and onChange is not
    // called.
    if (!confirm) return AlertManager.showAlert(title, message, [{ text: strings.common.ok }]);
    AlertManager.showAlert(title, message, [
      { text: strings.buttons.cancel, style: 'cancel' },
      {
        text: confirm.actionLabel,
        // onConfirm is called before the change is reported, and its result is not waited for.
        // Cancelling calls neither.
        onPress: () => {
          confirm.onConfirm();
          change();
        },
      },
    ]);
  }

  return (
    <View>
      <QCSectionHeader title={strings.quality_control.instrument_family} />
      <View style={styles.cards}>
        {families.map((offered) => (
          <FamilyCard
            key={offered}
            family={offered}
            isSelected={offered === family}
            isDimmed={lock !== undefined && offered !== family}
            onPress={() => choose(offered)}
          />
        ))}
      </View>
      {family && modes.length > 1 && (
        <>
          <QCSectionHeader title={strings.quality_control.measurement_mode} />
          <View style={styles.modes}>
            {sortMeasurementModesByPreference(modes).map((mode) => (
              <ChoiceRow
                key={mode}
                title={mode}
                selected={mode === measurementMode}
                onPress={() => onChange({ family, measurementMode: mode })}
              />
            ))}
          </View>
        </>
      )}
    </View>
  );
}

interface FamilyCardProps {
  family: InstrumentFamily;
  isSelected: boolean;
  /**
   * Changes only the look. A dimmed card can still be pressed, and that press is what brings up
   * the lock's alert.
   */
  isDimmed: boolean;
  onPress: () => void;
}

/**
 * The border is there in both states and takes the background's colour when not selected, so the
 * card keeps its size when the selection moves.
 */
function FamilyCard({ family, isSelected, isDimmed, onPress }: FamilyCardProps) {
  const { navigation, primary } = themeProvider.colors;
  return (
    <TouchableOpacity
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[
        styles.card,
        {
          backgroundColor: navigation.background,
          borderColor: isSelected ? primary.content : navigation.background,
        },
        isDimmed && styles.dimmed,
      ]}
    >
      <FamilyPicture family={family} size={scale(40)} />
      <Text primary bold large style={styles.label}>
        {familyLabel(family)}
      </Text>
      <RadioMark isSelected={isSelected} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  cards: { gap: verticalScale(8) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: verticalScale(60),
    paddingHorizontal: scale(12),
    borderWidth: 1,
    borderRadius: 8,
  },
  dimmed: { opacity: 0.5 },
  label: { flex: 1 },
  // Settings rows have a padding of their own.
  modes: { marginHorizontal: -scale(12) },
});

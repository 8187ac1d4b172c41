/*
 * Offers the usual numbers of scans as rows and a field for any other. Both lead to `request`,
 * which finds out what the new count means for the tolerances, asks first where needed, and only
 * then passes an edit to `change`. Nothing is altered while the question is open, so cancelling
 * keeps the settings as they were.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { ChoiceRow } from '@/components/settings/rows/ChoiceRow';
import { strings } from '@/i18n/strings';
import type { QCJobStepSettings } from '@/qc/settings/QCJobStepSettings';
import {
  CUSTOM_SCAN_COUNT_ID,
  scanCountOptions,
  transformTolerancesForScanCount,
} from '@/qc/settings/scanCount';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { CustomScanCount } from './CustomScanCount';

interface SampleSizeChoiceProps {
  settings: QCJobStepSettings;
  change: (edit: (stored: QCJobStepSettings) => QCJobStepSettings) => void;
}

/**
 * Changes the count and the tolerances in one edit, so that neither is stored without the other.
 * The tolerances are worked out from the settings the edit is given, as it may run on the stored
 * ones as well as on those on screen.
 */
const withCount =
  (numberOfSampleScans: number) =>
  (stored: QCJobStepSettings): QCJobStepSettings => ({
    ...stored,
    numberOfSampleScans,
    tolerances: transformTolerancesForScanCount(
      stored.tolerances,
      stored.numberOfSampleScans,
      numberOfSampleScans,
    ).tolerances,
  });

function ask(title: string, message: string, onContinue: () => void) {
  const { cancel, continue_button } = strings.buttons;
  AlertManager.showAlert(title, message, [
    { text: cancel, style: 'cancel' },
    { text: continue_button, onPress: onContinue },
  ]);
}

/** How many scans make a sample. A single one has no worst among several, so limits for that go. */
export function SampleSizeChoice({ settings, change }: SampleSizeChoiceProps) {
  const [isTyping, setTyping] = useState(false);
  const { numberOfSampleScans: current, tolerances } = settings;
  const { scan_change_title, scan_to_single_confirm, scan_to_multi_alert } = strings.quality_control;

  function request(count: number, isCustom = false) {
    if (count === current) {
      setTyping(false);
      return;
    }
    // Only the kind of transition is used here, to decide what to ask or tell; the new tolerances
    // come from `withCount`.
    const { transition } = transformTolerancesForScanCount(tolerances, current, count);
    const apply = () => {
      change(withCount(count));
      setTyping(false);
      // This is a notice after the change, not a question, so it doesn't hold the change up.
      if (transition === 'to-multi') AlertManager.showAlertInTurn(scan_change_title, scan_to_multi_alert);
    };
    // The step to a single scan is confirmed however it was chosen, and this question takes
    // precedence. The one about large counts is only for typed numbers: from 5 scans, a typed 10
    // applies at once and a typed 11 asks first.
    if (transition === 'to-single') ask(scan_change_title, scan_to_single_confirm, apply);
    else if (isCustom && count > 10) {
      ask('Use custom scan count?', `This will require ${count} scans for every color sample.`, apply);
    } else apply();
  }

  return (
    <>
      {scanCountOptions(current).map((id) => {
        if (id !== CUSTOM_SCAN_COUNT_ID) {
          const isCurrent = id === String(current);
          return <ChoiceRow key={id} title={id} selected={isCurrent} onPress={() => request(Number(id))} />;
        }
        // The field starts with the current count only if that is above 10: 12 gives '12', while 5
        // gives an empty field.
        return isTyping ? (
          <CustomScanCount
            key={id}
            initial={current > 10 ? String(current) : ''}
            onSave={(count) => request(count, true)}
            onCancel={() => setTyping(false)}
          />
        ) : (
          <ChoiceRow key={id} title="Custom…" selected={false} onPress={() => setTyping(true)} />
        );
      })}
      <Text medium color={themeProvider.colors.primary.contentSubtle} style={styles.explanation}>
        This many scans will be averaged when scanning a color sample for this step.
      </Text>
    </>
  );
}

const styles = StyleSheet.create({ explanation: { marginTop: verticalScale(14) } });

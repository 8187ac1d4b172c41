/*
 * Shows the scans that make up a part's standard and lets the user add, select and remove them.
 * The outer component waits for the job and the part, and the inner one works on them. Adding and
 * undoing both go through `change`, which applies one edit twice: to the scans on screen and then
 * to the stored ones, after which the part is read again. For a published job the scan bar is left
 * out.
 */
import { useNavigation } from '@react-navigation/native';
import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import type { ColorReading } from '@/color/ColorReading';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { getConnectedDeviceFamily } from '@/qc/instruments/classifyReadingInstrument';
import { standardBatchForStep } from '@/qc/instruments/jobInstrument';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { scale, verticalScale } from '@/theme/scaling';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { BottomButtons } from '../../kit/BottomButtons';
import { PageContainer } from '../../kit/QCSectionListPage';
import { StandardTabs } from '../../scanCharts/StandardTabs';
import { acceptsScan } from '../../scanning/acceptsScan';
import { IButtonBar } from '../../scanning/IButtonBar';
import { ScanInterface } from '../../scanning/ScanInterface';
import { changeStandardScans } from '../changePart';
import { usePart } from '../usePart';
import { StandardEmptyState } from './StandardEmptyState';

/** Defines the standard of a part by scans, whose average it is. */
export function ScanStandard({ route: { params } }: { route: { params: RouteParams['ScanStandard'] } }) {
  const { data, setData, reload } = usePart(params);
  if (!data) return <PageContainer />;
  const { job, part } = data;
  return (
    <StandardScans
      job={job}
      part={part}
      show={(scans) => setData({ ...data, part: part.with({ colorStandardScans: scans }) })}
      reload={reload}
    />
  );
}

interface StandardScansProps {
  job: QCJob;
  part: QCJobStep;
  /**
   * Replaces the scans in the page's state only; storing them is a separate step in `change`.
   */
  show: (scans: ColorReading[]) => void;
  reload: () => Promise<void>;
}

function StandardScans({ job, part, show, reload }: StandardScansProps) {
  const navigation = useNavigation();
  const family = getConnectedDeviceFamily(useConnectedDeviceInfo());
  // The newest one, until the user chooses another.
  const [chosenIndex, setChosenIndex] = useState<number>();
  const readOnly = job.isPublished;
  const scans = part.colorStandardScans ?? [];
  // With three scans and no choice this is 2, the last one. Pressing the chosen scan again clears
  // the choice and so returns here. Without scans it is -1, which reaches neither the scan circles
  // nor the charts, as the empty state takes their place.
  const selectedIndex = chosenIndex ?? scans.length - 1;

  /** Shows the change at once, and what is stored as soon as that is known. */
  async function change(
    edit: (stored: readonly ColorReading[]) => ColorReading[],
    failure: [string, string],
  ) {
    // An index chosen before the edit may name another scan afterwards, or none, so the selection
    // falls back to the newest.
    setChosenIndex(undefined);
    // The edit runs here on the scans of this render and is then handed on for the stored ones. It
    // must therefore return a new list and leave the one it is given unchanged.
    show(edit(scans));
    if (!(await changeStandardScans(part.uuid, edit))) AlertManager.showAlertInTurn(...failure);
    // This also runs after a failure, so that a scan that was shown but not stored doesn't stay on
    // the page.
    await reload();
  }
  const { quality_control: texts } = strings;

  function add(reading: ColorReading) {
    // Who has left during the scan has seen what the standard is made of.
    if (!navigation.isFocused() || !acceptsScan(reading, job, family)) return;
    void change(
      (stored) => [...stored, reading],
      [texts.scan_save_failed_title, texts.scan_save_failed_body],
    );
  }
  // Removes the selected scan, which need not be the newest: with three scans and index 1
  // selected, those at 0 and 2 remain. The index is the one of this render, so the reset of the
  // choice in `change` doesn't alter which scan goes.
  const undo = () =>
    void change(
      (stored) => stored.filter((_, index) => index !== selectedIndex),
      [texts.scan_remove_failed_title, texts.scan_remove_failed_body],
    );

  const { illuminant, observer } = part.settings;
  // A new scan shows in its circle before the charts are drawn.
  const analysedPart = useDeferredValue(part);
  // Deferred along with the part, so that the charts get an index that belongs to the scans they
  // are drawing.
  const analysedIndex = useDeferredValue(selectedIndex);
  return (
    <PageContainer style={{ paddingTop: useHeaderOverPage() }}>
      {scans.length === 0 ? (
        <StandardEmptyState family={job.instrumentFamily} />
      ) : (
        <>
          <ScanInterface
            scans={scans}
            selectedScanIndex={selectedIndex}
            onScanPress={(index) => setChosenIndex(index === selectedIndex ? undefined : index)}
            handleUndo={undo}
            disableScanning={readOnly}
            showEmptyNextScan={!readOnly}
            illuminant={illuminant}
            observer={observer}
            batch={standardBatchForStep(part, job)}
            jobSettings={job.settings}
            style={styles.scans}
          />
          <View style={styles.analysis}>
            <StandardTabs
              job={job}
              jobStep={analysedPart}
              scans={analysedPart.colorStandardScans ?? []}
              selectedScanIndex={analysedIndex}
              onSelectScan={setChosenIndex}
            />
          </View>
        </>
      )}
      {!readOnly && (
        <BottomButtons>
          <IButtonBar hideContinue disableCooldown scans={scans} onScanComplete={add} />
        </BottomButtons>
      )}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  scans: { marginTop: verticalScale(10) },
  // As wide as the page: the tabs have their own margins.
  analysis: { flex: 1, marginHorizontal: scale(-18) },
});

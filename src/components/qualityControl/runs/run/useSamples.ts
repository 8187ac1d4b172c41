/*
 * Adds, chooses and undoes the sample scans of the part in front. Adding and undoing both build an
 * edit of the slots and take the same path: the edit is drawn on the page, applied to the stored
 * samples, and followed by a reload. The choice is held as a scan rather than as an index, since a
 * download may move scans between slots. The start of a scan must be reported before its reading
 * is added, as that ties the reading to its part.
 */
import { useRef, useState } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import type { ColorReading } from '@/color/ColorReading';
import { haveCommonBatches } from '@/color/haveCommonBatches';
import { strings } from '@/i18n/strings';
import { getConnectedDeviceFamily } from '@/qc/instruments/classifyReadingInstrument';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCData } from '@/qc/store/QCData';
import { tellOfSurplus } from '@/qc/sync/upload/tellOfSurplus';
import { acceptsScan } from '../../scanning/acceptsScan';
import {
  changeSamples,
  fillSlot,
  isSameScan,
  newestScan,
  removeScan,
  type Slots,
  slotsOf,
  withSlots,
} from './changeSamples';
import type { MeasuredPart, RunData } from './useRun';

interface SamplesInput {
  data: RunData;
  active?: MeasuredPart;
  /**
   * Takes a function of what is shown at that moment, which may be nothing yet.
   */
  show: (change: (shown?: RunData) => RunData | undefined) => void;
  reload: () => Promise<void>;
}

/**
 * Touches only the samples with this uuid. Other parts keep their record objects, so that they
 * don't count as changed.
 */
const withEdited = (data: RunData, { uuid }: QCJobRunStep, edit: (slots: Slots) => Slots): RunData => ({
  ...data,
  parts: data.parts.map(({ part, runStep }) => ({
    part,
    runStep: runStep?.uuid === uuid ? withSlots(runStep, edit(slotsOf(runStep))) : runStep,
  })),
});

/** The scans of the active part: taken, chosen and undone. Each is drawn at once, and taken back if it can't be stored. */
export function useSamples({ data, active, show, reload }: SamplesInput) {
  const instrument = useConnectedDeviceInfo();
  const [chosen, setChosen] = useState<ColorReading>();
  /** A scan belongs to the part for which it was started. */
  const scannedPart = useRef<string>(undefined);
  const { quality_control: texts } = strings;

  // The same edit runs twice, on the slots shown and on the stored ones, which may differ. It
  // therefore has to find its slot by itself and can't rely on an index from the page.
  async function change(
    runStep: QCJobRunStep,
    edit: (slots: Slots) => Slots,
    failure: [string, string],
    unlessFinished?: QCJobRun,
  ) {
    // What the page showed when the scan began may be long out of date.
    show((shown) => shown && withEdited(shown, runStep, edit));
    const result = await changeSamples(runStep.uuid, edit, unlessFinished);
    if (result === 'failed') AlertManager.showAlertInTurn(...failure);
    // Only an undo passes the run, so this concerns a new scan that changed nothing in the store.
    // An undo without effect stays silent.
    if (result === 'unchanged' && !unlessFinished)
      tellOfSurplus(await QCData.qcStore.fetchPartName(runStep.jobStepUUID));
    // Also needed after a failure: it puts the stored slots back in place of the edit that was
    // drawn ahead.
    await reload();
  }

  function add(reading: ColorReading) {
    // A scan started on one part and finished after a switch to another still goes to the first.
    // Without a known start it goes to the active part.
    const measured = data.parts.find(({ part }) => part.uuid === scannedPart.current) ?? active;
    if (!measured?.runStep || !acceptsScan(reading, data.job, getConnectedDeviceFamily(instrument))) return;
    const pair = { standardWrapper: measured.part.standardWrapper, sampleWrapper: reading.asWrapper() };
    if (!haveCommonBatches(pair)) {
      AlertManager.showAlert(
        'Mismatched Color Sensor',
        'The device is not the same device as the one that created the standard for this part. Please use the same device type for the part as was used for the standard.',
      );
      return;
    }
    void change(measured.runStep, fillSlot(reading), [
      texts.scan_save_failed_title,
      texts.scan_save_failed_body,
    ]);
  }

  const slots = active?.runStep ? slotsOf(active.runStep) : [];
  // Looked up anew on each draw: a scan chosen in slot 0 that a merge has moved to slot 1 gives 1
  // here.
  const chosenIndex = slots.findIndex((slot) => isSameScan(slot, chosen));
  // It was undone, or another part is shown.
  if (chosen && chosenIndex < 0) setChosen(undefined);
  function undo() {
    // With nothing chosen the index is -1, which gives undefined, and the newest scan is taken
    // instead, looked up with the serial of the connected instrument.
    const scan = slots[chosenIndex] ?? newestScan(slots, instrument?.serial);
    if (!active?.runStep || !scan) return;
    const failure: [string, string] = [texts.scan_remove_failed_title, texts.scan_remove_failed_body];
    void change(active.runStep, removeScan(scan), failure, data.run);
  }

  return {
    slots,
    chosenIndex: chosenIndex < 0 ? undefined : chosenIndex,
    // Choosing the chosen slot again, or an empty one, clears the choice.
    choose: (index: number) => setChosen((index !== chosenIndex && slots[index]) || undefined),
    onScanStarted: () => {
      scannedPart.current = active?.part.uuid;
    },
    add,
    undo,
  };
}

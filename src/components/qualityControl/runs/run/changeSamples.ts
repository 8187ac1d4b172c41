import type { ColorReading } from '@/color/ColorReading';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';

export type Slots = readonly (ColorReading | null)[];

/** One for each scan that the part asks for. */
export function slotsOf({ colorSampleScans: scans, settings }: QCJobRunStep): Slots {
  const missing = Math.max(0, settings.numberOfSampleScans - scans.length);
  return [...scans, ...Array<null>(missing).fill(null)];
}

export const withSlots = (runStep: QCJobRunStep, slots: Slots): QCJobRunStep =>
  runStep.with({ colorSampleScans: [...slots] });

/** Into the first empty slot; nothing changes when there is none. */
export const fillSlot =
  (scan: ColorReading) =>
  (slots: Slots): Slots => {
    const empty = slots.indexOf(null);
    return empty < 0 ? slots : slots.map((slot, index) => (index === empty ? scan : slot));
  };

/** What is undone without a choice: colleagues may measure the same part, and an emptied slot is filled again. */
export function newestScan(slots: Slots, ownSerial?: string): ColorReading | undefined {
  const scans = slots
    .filter((scan) => scan !== null)
    .sort((a, b) => b.created_at.localeCompare(a.created_at));
  return scans.find(({ serial }) => serial === ownSerial) ?? scans[0];
}

/** Colleagues' scans may have taken its slot by now. */
export const isSameScan = (slot: ColorReading | null, scan?: ColorReading): boolean =>
  slot !== null && slot.created_at === scan?.created_at && slot.serial === scan.serial;

export const removeScan =
  (scan: ColorReading) =>
  (slots: Slots): Slots =>
    slots.map((slot) => (isSameScan(slot, scan) ? null : slot));

/**
 * Changes the samples as they are stored by then: colleagues scan into the same run. `unlessFinished`: the run, for what
 * changes nothing once somebody has finished it.
 */
export async function changeSamples(
  runStepUUID: string,
  edit: (slots: Slots) => Slots,
  unlessFinished?: QCJobRun,
): Promise<'stored' | 'unchanged' | 'failed'> {
  let isChanged = false;
  const isStored = await inTurn(() =>
    QCData.qcStore.changeRunStep(
      runStepUUID,
      (runStep) => {
        const slots = slotsOf(runStep);
        const edited = edit(slots);
        isChanged = edited !== slots;
        return withSlots(runStep, edited);
      },
      unlessFinished,
    ),
  ).catch(() => false);
  if (!isStored) return 'failed';
  return isChanged ? 'stored' : 'unchanged';
}

import type { ColorReading } from '@/color/ColorReading';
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
    return slots.map((slot, index) => (index === empty ? scan : slot));
  };

export const emptySlot =
  (emptied: number) =>
  (slots: Slots): Slots =>
    slots.map((slot, index) => (index === emptied ? null : slot));

/**
 * Changes the samples as they are stored by then, one change after the other: colleagues scan into the same run.
 * Answers whether it was stored.
 */
export function changeSamples(runStepUUID: string, edit: (slots: Slots) => Slots): Promise<boolean> {
  return inTurn(async () => {
    const { qcStore } = QCData;
    const [runStep] = await qcStore.fetchRunStepsByID([runStepUUID]);
    if (!runStep) return false;
    return qcStore.updateJobRunStepScans({ jobRunStep: withSlots(runStep, edit(slotsOf(runStep))) });
  });
}

/*
 * Decides whether the instrument family may be changed and, if not, with which texts to explain
 * it. The facts are checked in order: a standard locks without a way out, a connected instrument
 * locks until it is disconnected, and otherwise there is no lock and the answer is `undefined`.
 */
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { familyLabel } from '@/qc/instruments/InstrumentFamily';

/** What stands against another family. */
export interface InstrumentLock {
  title: string;
  message: string;
  /** Takes the lock away; without it the family can't change. */
  confirm?: { actionLabel: string; onConfirm: () => void };
}

interface LockingFacts {
  hasStandard: boolean;
  isConnected: boolean;
  connectedFamily?: InstrumentFamily;
}

export function instrumentLock({
  hasStandard,
  isConnected,
  connectedFamily,
}: LockingFacts): InstrumentLock | undefined {
  const { quality_control: texts, buttons } = strings;
  // Comes before the connection: with both a standard and a connected instrument, disconnecting
  // wouldn't help, so no `confirm` is offered.
  if (hasStandard)
    return { title: texts.instrument_lock_standard_title, message: texts.instrument_lock_standard_body };
  if (!isConnected) return undefined;
  // Where the family has no label, the general text for a family stands in the message.
  return {
    title: texts.instrument_lock_connected_title,
    message: texts.instrument_lock_connected_body({
      family: familyLabel(connectedFamily) || texts.instrument_family,
    }),
    confirm: { actionLabel: buttons.disconnect, onConfirm: () => ConnectionManager.disconnect() },
  };
}

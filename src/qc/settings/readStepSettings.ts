/*
 * Reads the settings of parts and run steps from their stored text. The text is parsed, adjusted
 * for run steps, filled up from the settings of a new part and then given to
 * materializeStepSettings.
 */
import { parseIlluminant, parseObserver } from '@/color-science/conditions';
import { type JsonRecord, toRecord } from '@/lib/json';
import { parseStored } from '../records/parseStored';
import { defaultStepSettings } from './defaultStepSettings';
import { materializeStepSettings } from './materializeStepSettings';
import type { QCJobStepSettings } from './QCJobStepSettings';

/** What isn't stored is as in a new part; only limits are never made up. */
export function mergeStoredSettings(stored: JsonRecord, defaults: QCJobStepSettings): JsonRecord {
  // Default limits would also keep materializeStepSettings from converting an older metric, which
  // it does only when the list is empty.
  const { tolerances: _, ...others } = defaults;
  return { ...others, ...stored };
}

function read(text: string, prepare: (stored: JsonRecord) => JsonRecord): QCJobStepSettings {
  const stored = toRecord(parseStored(text));
  const defaults = defaultStepSettings();
  // With nothing stored the part counts as new and does get the default limit.
  if (Object.keys(stored).length === 0) return defaults;
  return materializeStepSettings(mergeStoredSettings(prepare(stored), defaults));
}

export const readStepSettings = (text: string): QCJobStepSettings => read(text, (stored) => stored);

/** Run steps of other versions write their conditions in other ways. */
export const readRunStepSettings = (text: string): QCJobStepSettings =>
  read(text, (stored) => {
    const illuminant = parseIlluminant(stored.illuminant);
    const observer = parseObserver(stored.observer);
    // A condition that can't be parsed adds nothing here, so its stored text stays.
    return { ...stored, ...(illuminant && { illuminant }), ...(observer && { observer }) };
  });

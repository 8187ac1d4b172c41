import { defaultStepSettings } from '../settings/defaultStepSettings';
import type { QCBaseModel } from './QCBaseModel';

const readsAs = (known: QCBaseModel, record: QCBaseModel): boolean =>
  Object.entries(record).every(([name, value]) => Reflect.get(known, name) === value);

/**
 * For a page that reads its records again and again: through the function that this gives, those that read as before are
 * the very same objects, so that nothing of them is worked out or drawn anew.
 */
export function keepRecords<Item extends QCBaseModel>(): (records: readonly Item[]) => Item[] {
  let known: ReadonlyMap<string, Item> = new Map();
  let knownDefaults = '';
  return (records) => {
    // What the settings of a part leave open is as the app shows colours now.
    const defaults = JSON.stringify(defaultStepSettings());
    const kept = records.map((record) => {
      const before = defaults === knownDefaults ? known.get(record.uuid) : undefined;
      return before && readsAs(before, record) ? before : record;
    });
    known = new Map(kept.map((record) => [record.uuid, record]));
    knownDefaults = defaults;
    return kept;
  };
}

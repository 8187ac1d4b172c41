import { useEffect, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { createRequests } from '@/app/waits/createRequests';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import type { Scan } from '@/color/Scan';
import { DataStore } from '@/datastore/DataStore';
import { dataStoreEventEmitter } from '@/datastore/events';
import { changedDetails, type ItemDetails, readDetails } from '@/datastore/records/itemDetails';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';

const empty = readDetails();
const fields = Object.keys(empty) as (keyof ItemDetails)[];

/** What is written elsewhere meanwhile is shown too, and what the user has typed since stays. */
const keepChanges = (typed: ItemDetails, before: ItemDetails, stored: ItemDetails): ItemDetails =>
  Object.fromEntries(
    fields.map((field) => [field, typed[field] === before[field] ? stored[field] : typed[field]]),
  ) as unknown as ItemDetails;

/** What the user says about a scan, and its record in the history of scans. */
export function useJobFields(wrapper: ColorWrapper) {
  const item = wrapper instanceof PaletteItem ? wrapper : undefined;
  const scanId = getScan(wrapper)?.extra_data.scan_uuid;
  const [record, setRecord] = useState<Scan | null>(null);
  const [{ details, baseline }, setTexts] = useState({ details: empty, baseline: empty });
  const [isLoaded, setLoaded] = useState(false);

  useEffect(() => {
    const requests = createRequests();
    async function load() {
      const isLatest = requests.start();
      // Without its record the scan can still be redeemed.
      const saved = scanId ? await DataStore.scanStore.getByUuid(scanId).catch(() => null) : null;
      if (!isLatest()) return;
      const stored = readDetails(item, saved?.colorReading.extra_data);
      setRecord(saved);
      setTexts((known) => ({
        details: keepChanges(known.details, known.baseline, stored),
        baseline: stored,
      }));
      setLoaded(true);
    }
    void load();
    // Pages above this one change it too.
    const end = dataStoreEventEmitter.on('scans_updated', load);
    return () => {
      requests.drop();
      end();
    };
  }, [scanId, item]);

  /** Answers whether everything is stored; the user has been told otherwise. */
  async function save(): Promise<boolean> {
    const changes = changedDetails(baseline, details);
    try {
      await saveDetails(wrapper, changes);
    } catch {
      Alerts.GeneralError.show();
      return false;
    }
    setTexts((known) => ({ ...known, baseline: { ...known.baseline, ...changes } }));
    trackSaved(details, record);
    return true;
  }

  return {
    record,
    isLoaded,
    details,
    setDetails: (typed: ItemDetails) => setTexts((known) => ({ ...known, details: typed })),
    // What the user notes on somebody else's color goes along when it is saved to a folder.
    hasChanges: isLoaded && !item?.isForeign && fields.some((field) => details[field] !== baseline[field]),
    save,
  };
}

function trackSaved({ name: colorName, ...others }: ItemDetails, record: Scan | null) {
  if (!record) return;
  const substrate = record.colorReading.extra_data.substrate ?? '';
  const isFilled = (text: string) => text.trim() !== '';
  appTracker.trackTolvaneCustomDataSaved({
    scanId: record.uuid,
    colorName,
    substrate,
    ...others,
    hasColorName: isFilled(colorName),
    hasClientName: isFilled(others.clientName),
    hasProjectName: isFilled(others.projectName),
    hasSubstrate: isFilled(substrate),
    hasJobName: isFilled(others.jobName),
    hasNotes: isFilled(others.notes),
  });
}

import { useEffect, useEffectEvent, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import type { Scan } from '@/color/Scan';
import { DataStore } from '@/datastore/DataStore';
import { changedDetails, type ItemDetails, readDetails } from '@/datastore/records/itemDetails';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveDetails } from '@/datastore/saveDetails';

const empty = readDetails();
const fields = Object.keys(empty) as (keyof ItemDetails)[];

/** A saved color is read anew after each sync: what the user has typed since stays. */
const keepChanges = (typed: ItemDetails, before: ItemDetails, stored: ItemDetails): ItemDetails =>
  Object.fromEntries(
    fields.map((field) => [field, typed[field] === before[field] ? stored[field] : typed[field]]),
  ) as unknown as ItemDetails;

/** What the user says about a scan, and its record in the history of scans. */
export function useJobFields(wrapper: ColorWrapper) {
  const item = wrapper instanceof PaletteItem ? wrapper : undefined;
  const scanId = getScan(wrapper)?.extra_data.scan_uuid;
  const [record, setRecord] = useState<Scan | null>(null);
  const [details, setDetails] = useState(empty);
  const [baseline, setBaseline] = useState(empty);
  const [isLoaded, setLoaded] = useState(false);

  async function load() {
    // Without its record the scan can still be redeemed.
    const saved = scanId ? await DataStore.scanStore.getByUuid(scanId).catch(() => null) : null;
    return { saved, stored: readDetails(item, saved?.colorReading.extra_data) };
  }
  const show = ({ saved, stored }: Awaited<ReturnType<typeof load>>) => {
    setRecord(saved);
    setDetails((typed) => keepChanges(typed, baseline, stored));
    setBaseline(stored);
    setLoaded(true);
  };

  const startLoading = useEffectEvent(load);
  const finishLoading = useEffectEvent(show);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a stored change comes as another item.
  useEffect(() => {
    let isCurrent = true;
    void startLoading().then((loaded) => isCurrent && finishLoading(loaded));
    return () => {
      isCurrent = false;
    };
  }, [scanId, item]);

  /** Answers whether everything is stored; the user has been told otherwise. */
  async function save(): Promise<boolean> {
    try {
      await saveDetails(wrapper, changedDetails(baseline, details));
    } catch {
      Alerts.GeneralError.show();
      return false;
    }
    setBaseline(details);
    trackSaved(details, record);
    return true;
  }

  return {
    record,
    isLoaded,
    details,
    setDetails,
    // What the user notes on somebody else's color goes along when it is saved to a folder.
    hasChanges: isLoaded && !item?.isForeign && fields.some((field) => details[field] !== baseline[field]),
    save,
    reload: async () => show(await load()),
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

import { useEffect, useEffectEvent, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import type { Scan } from '@/color/Scan';
import { type ItemDetails, jobOf, savePaletteItemDetails } from '@/components/palettes/details/saveDetails';
import { changeScanDetails } from '@/datastore/changeScanDetails';
import { DataStore } from '@/datastore/DataStore';
import { PaletteItem } from '@/datastore/records/PaletteItem';

const empty: ItemDetails = { name: '', notes: '', clientName: '', projectName: '', jobName: '' };
const fields = Object.keys(empty) as (keyof ItemDetails)[];

/** What is kept with the scan; a saved item may have a name of its own. */
function detailsOf(record: Scan | null, itemName: string): ItemDetails {
  const { color_name, notes, client_name, project_name, job_name } = record?.colorReading.extra_data ?? {};
  return {
    name: color_name || itemName,
    notes: notes ?? '',
    clientName: client_name ?? '',
    projectName: project_name ?? '',
    jobName: job_name ?? '',
  };
}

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
    return { saved, stored: detailsOf(saved, item?.itemName ?? '') };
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
    const scanDetails = { ...jobOf(details), color_name: details.name, notes: details.notes };
    try {
      if (scanId) await changeScanDetails(scanId, scanDetails);
      if (item) await savePaletteItemDetails(item, details);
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
    hasChanges: isLoaded && fields.some((field) => details[field] !== baseline[field]),
    save,
    reload: async () => show(await load()),
  };
}

function trackSaved({ name: colorName, ...others }: ItemDetails, record: Scan | null) {
  if (!record) return;
  const substrate = record.colorReading.extra_data.substrate ?? '';
  const isFilled = (text: string) => text.trim() !== '';
  appTracker.trackTolvaneCustomDataSaved({
    ...{ scanId: record.uuid, colorName, substrate, ...others },
    hasColorName: isFilled(colorName),
    hasClientName: isFilled(others.clientName),
    hasProjectName: isFilled(others.projectName),
    hasSubstrate: isFilled(substrate),
    hasJobName: isFilled(others.jobName),
    hasNotes: isFilled(others.notes),
  });
}

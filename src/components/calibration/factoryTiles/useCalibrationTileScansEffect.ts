/*
 * Loads the record for one serial number, works out its Lab values and reports a failure in a
 * dialog.
 */
import { useEffect, useState } from 'react';
import { toRecord, toText } from '@/lib/json';
import { dialogs } from '@/platform/dialogs';
import { calculateLabs, type FactoryCalibrationInfo, load } from './factoryRecord';

/** The factory's record of the first instrument that the page knows; nothing until it is here. */
export function useCalibrationTileScansEffect(serial?: string): FactoryCalibrationInfo | undefined {
  const [wanted, setWanted] = useState(serial);
  const [calColors, setCalColors] = useState<FactoryCalibrationInfo>();
  // Setting state while rendering makes React render again at once. The test of wanted ends that,
  // and also keeps the first serial when the instrument later drops out or changes.
  if (!wanted && serial) setWanted(serial);

  useEffect(() => {
    if (!wanted) return undefined;
    // Cleared at cleanup, so a late answer neither sets state nor opens a dialog over another
    // page.
    let isShown = true;
    load(wanted)
      .then(calculateLabs)
      .then(
        (record) => isShown && setCalColors(record),
        (error: unknown) => isShown && dialogs.alert('Error', toText(toRecord(error).message)),
      );
    return () => {
      isShown = false;
    };
  }, [wanted]);
  return calColors;
}

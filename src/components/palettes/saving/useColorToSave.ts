import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { withStoredDetails } from './savedCopies';

/**
 * The colour for which the list of folders was opened. The list also leads to the folders, where people change its texts:
 * in front again, it goes on with what is stored by then.
 */
export function useColorToSave() {
  const [paletteItem, setPaletteItem] = useState(useNavigationParam<PaletteItem>('paletteItem'));
  const isInFront = useIsFocused();
  const [isOutdated, setOutdated] = useState(false);
  if (!isInFront && !isOutdated) setOutdated(true);

  useEffect(() => {
    if (!paletteItem || !isInFront || !isOutdated) return undefined;
    let isCurrent = true;
    void withStoredDetails(paletteItem)
      .catch(() => paletteItem)
      .then((renewed) => {
        if (!isCurrent) return;
        setPaletteItem(renewed);
        setOutdated(false);
      });
    return () => {
      isCurrent = false;
    };
  }, [paletteItem, isInFront, isOutdated]);

  return {
    paletteItem,
    /** Until the texts are read again. What is pressed or typed by then would bring the former ones back. */
    isOutdated: isInFront && isOutdated,
  };
}

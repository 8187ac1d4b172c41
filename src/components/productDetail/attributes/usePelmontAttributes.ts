import { useEffect, useState } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { themeManager } from '@/theme/themeManager';

type Rows = FilterDescriptor[] | null;

/** Rows from the catalogue of the Pelmont edition; none until they have come, and in other editions. */
export function usePelmontAttributes(
  wrapper: ColorWrapper | null | undefined,
  fetchRows: (wrapper: ColorWrapper) => Promise<Rows>,
): Rows {
  const [found, setFound] = useState<{ wrapper: ColorWrapper; rows: Rows }>();
  useEffect(() => {
    if (!wrapper || !themeManager.isPelmont) return undefined;
    let isCurrent = true;
    fetchRows(wrapper).then(
      (rows) => isCurrent && setFound({ wrapper, rows }),
      () => {}, // The table stays away.
    );
    return () => {
      isCurrent = false;
    };
  }, [wrapper, fetchRows]);
  return found?.wrapper === wrapper ? (found?.rows ?? null) : null;
}

/*
 * Provides the CMYK table of a compare helper, whose values come from a promise; until it
 * resolves, callers get the helper's own 'cmyk' table with isReady false.
 */
import { useEffect, useState } from 'react';
import type { ColumnTable } from '@/color/compare/columnTable';
import type { DeltaAttrHelper } from '../DeltaAttrHelper';

interface CmykTable {
  table: ColumnTable;
  isReady: boolean;
}

/** Shows no values until those of this very helper are there. */
export function useCmykTable(deltaAttrHelper: DeltaAttrHelper): CmykTable {
  // Keeping the helper beside its table lets a render with a new helper reject the old answer at
  // once, before the effect has run.
  const [answer, setAnswer] = useState<{ of: DeltaAttrHelper; table: ColumnTable }>();
  useEffect(() => {
    let isNewest = true;
    void deltaAttrHelper.cmykTableData().then((table) => {
      if (isNewest) setAnswer({ of: deltaAttrHelper, table });
    });
    // Runs on unmount or a change of helper, so a late promise can't overwrite a newer answer.
    return () => {
      isNewest = false;
    };
  }, [deltaAttrHelper]);
  return answer?.of === deltaAttrHelper
    ? { table: answer.table, isReady: true }
    : { table: deltaAttrHelper.asTableData('cmyk'), isReady: false };
}

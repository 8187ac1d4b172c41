import { useEffect, useState } from 'react';
import type { ColumnTable } from '@/color/compare/columnTable';
import type { DeltaAttrHelper } from '../DeltaAttrHelper';
import { DataCard } from './DataCard';

/** Shows no values until those of this very helper are there. */
export function CmykCard({ deltaAttrHelper }: { deltaAttrHelper: DeltaAttrHelper }) {
  const [answer, setAnswer] = useState<{ of: DeltaAttrHelper; table: ColumnTable }>();
  useEffect(() => {
    let isNewest = true;
    void deltaAttrHelper.cmykTableData().then((table) => {
      if (isNewest) setAnswer({ of: deltaAttrHelper, table });
    });
    return () => {
      isNewest = false;
    };
  }, [deltaAttrHelper]);
  const table = answer?.of === deltaAttrHelper ? answer.table : deltaAttrHelper.asTableData('cmyk');
  return <DataCard table={table} />;
}

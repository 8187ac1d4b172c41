import { useEffect, useState } from 'react';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { themeManager } from '@/theme/themeManager';
import { useSearchConditions } from '../hooks/useProductSearch';
import { CorvaneFilterSet } from './CorvaneFilterSet';
import { CorvaneProductSearch } from './CorvaneProductSearch';

const retryAfterMs = 2000;
const maxAttempts = 4;

const hasCorvaneTab = () => themeManager.isColorZephor || themeManager.isBrantix;

/** Request and filters of the Corvane tab; the filters are null until they have loaded. */
export function useCorvaneSearch() {
  const conditions = useSearchConditions();
  const { illuminant, observer, deltaEType, targetBatch } = conditions;
  const [corvaneSearch] = useState(() => new CorvaneProductSearch());
  const [corvaneFilters, setCorvaneFilters] = useState<CorvaneFilterSet | null>(null);
  const instrument = useConnectedDeviceInfo();

  useEffect(() => {
    if (!hasCorvaneTab()) return undefined;
    let retry: ReturnType<typeof setTimeout> | undefined;
    let isClosed = false;
    const filters = new CorvaneFilterSet();
    const load = (attempt: number): void =>
      void filters.load().then(
        () => isClosed || setCorvaneFilters(filters),
        () => {
          if (!isClosed && attempt < maxAttempts) retry = setTimeout(() => load(attempt + 1), retryAfterMs);
        },
      );
    load(1);
    return () => {
      isClosed = true;
      clearTimeout(retry);
    };
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another batch asks the same again.
  useEffect(() => {
    if (!hasCorvaneTab()) return;
    // The first generation of instruments measures under one light.
    const isFirstGeneration = ConnectionManager.connectedDevice?.isColorZephor1();
    corvaneSearch.targetIlluminant = isFirstGeneration ? 'D50' : illuminant;
    corvaneSearch.targetObserver = isFirstGeneration ? 'TWO_DEGREE' : observer;
    corvaneSearch.color_search_opts.delta_e = deltaEType;
  }, [corvaneSearch, illuminant, observer, deltaEType, targetBatch, instrument]);

  return { ...conditions, corvaneSearch, corvaneFilters, setCorvaneFilters };
}

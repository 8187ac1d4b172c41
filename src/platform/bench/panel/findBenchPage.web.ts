import type { ComponentType } from 'react';
import { host, knownEditions } from '../../host';
import { BenchPage } from './BenchPage';
import { EditionList } from './EditionList';

/** The page shows the bench around the phone, unless its address asks for the phone alone. */
export function findBenchPage(): ComponentType | undefined {
  if (!knownEditions.includes(host.edition)) return EditionList;
  return new URLSearchParams(location.search).get('panel') === '0' ? undefined : BenchPage;
}

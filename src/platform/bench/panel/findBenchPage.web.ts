import type { ComponentType } from 'react';
import { host, knownEditions } from '../../host';
import { isPhoneAlone } from './addresses';
import { BenchPage } from './BenchPage';
import { EditionList } from './EditionList';

/** The page shows the bench around the phone, unless its address asks for the phone alone. */
export function findBenchPage(): ComponentType | undefined {
  if (!knownEditions.includes(host.edition)) return EditionList;
  return isPhoneAlone() ? undefined : BenchPage;
}

/*
 * Shows the CMYK table that `useCmykTable` supplies for the helper as a card.
 */
import type { DeltaAttrHelper } from '../DeltaAttrHelper';
import { DataCard } from './DataCard';
import { useCmykTable } from './useCmykTable';

export const CmykCard = ({ deltaAttrHelper }: { deltaAttrHelper: DeltaAttrHelper }) => (
  <DataCard table={useCmykTable(deltaAttrHelper).table} />
);

import type { LookupOptions } from './ColorProvider';

interface Batched {
  readonly batch?: string;
  readonly model?: string;
}

/** The first item of the batch, better one of the wanted model too. Nothing when no batch is asked for. */
export function findByBatch<Item extends Batched>(
  items: readonly Item[],
  { batch, model }: LookupOptions,
): Item | undefined {
  const ofBatch = batch ? items.filter((item) => item.batch === batch) : [];
  return (model && ofBatch.find((item) => item.model === model)) || ofBatch[0];
}

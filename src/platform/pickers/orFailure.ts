import type { PickedImage } from '../pickers.types';

/** Whoever asked for a picture hears of a failure in the answer. */
export const orFailure = (pick: () => Promise<PickedImage>): Promise<PickedImage> =>
  pick().catch((error: unknown) => ({ error: error instanceof Error ? error.message : String(error) }));

import type { Pickers } from './types';

/** Nobody picks anything in tests without a screen. */
export const pickers: Pickers = {
  pickImage: async () => ({ didCancel: true }),
  findLostImage: async () => ({ didCancel: true }),
  pickPhoto: async () => ({ didCancel: true }),
  pickDocuments: async () => undefined,
};

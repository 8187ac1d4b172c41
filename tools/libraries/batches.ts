/** Instrument batches that libraries are measured in, with the model that measured them. */
export const modelOfBatch: Record<string, string> = {
  '95': '4.0',
  '99': '4.0',
  'cz2-2': '16.0',
  'bx1-1': '11.0',
  'bx1-2': '11.1',
  'bx1-3': '12.0',
  'cz2-0': '17.0',
  'cz2-1': '17.0',
  'cz2-3': '17.0',
};

export const allBatches = Object.keys(modelOfBatch);
export const usualBatches = ['95', '99', 'cz2-2', 'bx1-1', 'bx1-2'];

/** Colorimeters know their Labs under D50 and 2° only. */
export const isColorimeterBatch = (batch: string) => /^\d/.test(batch);

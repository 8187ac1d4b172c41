import type { Illuminant, Observer } from '@/color-science/conditions';
import { Spectrum } from '@/color-science/Spectrum';
import { BatchedLabColor } from './BatchedLabColor';
import { toNumber, toNumbers, toRecord, toText } from './json';
import { stripBatchSuffix } from './stripBatchSuffix';

interface BatchedSpectrumSource {
  start: number;
  step: number;
  curve: number[];
  batch?: string;
  model?: string;
}

/** A reflectance curve with the instrument batch (calibration and geometry) and model that measured it. */
export class BatchedSpectrum extends Spectrum {
  readonly batch?: string;
  readonly model?: string;

  constructor({ start, step, curve, batch, model }: BatchedSpectrumSource) {
    super({ start, step, curve });
    this.batch = batch && stripBatchSuffix(batch);
    this.model = model || undefined;
  }
}

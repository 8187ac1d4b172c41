/*
 * Adds an optional batch and model to a reflectance curve and keeps them with it when the curve is
 * read, written or turned into a colour. JSON is parsed as a plain Spectrum first and then wrapped
 * by fromSpectrum, so reading ends at the constructor, which tidies both labels. labColor hands
 * the tidied labels on to the Lab it computes.
 */
import type { Illuminant, Observer } from '@/color-science/conditions';
import { Spectrum } from '@/color-science/Spectrum';
import { toRecord, toText } from '@/lib/json';
import { BatchedLabColor } from './BatchedLabColor';
import { readModel } from './readModel';
import { stripBatchSuffix } from './stripBatchSuffix';

interface BatchedSpectrumSource {
  start: number;
  step: number;
  curve: readonly number[];
  batch?: string;
  model?: string;
}

/** A reflectance curve with the instrument batch (calibration and geometry) and model that measured it. */
export class BatchedSpectrum extends Spectrum {
  readonly batch?: string;
  readonly model?: string;

  constructor({ start, step, curve, batch, model }: BatchedSpectrumSource) {
    super(start, step, curve);
    // An undefined or empty batch passes through as it is; stripBatchSuffix gets non-empty text
    // only.
    this.batch = batch && stripBatchSuffix(batch);
    this.model = model || undefined;
  }

  static override fromJSON(json: unknown): BatchedSpectrum {
    const { batch, model } = toRecord(json);
    return BatchedSpectrum.fromSpectrum(Spectrum.fromJSON(json), toText(batch), readModel(model));
  }

  static fromSpectrum({ start, step, curve }: Spectrum, batch?: string, model?: string): BatchedSpectrum {
    return new BatchedSpectrum({ start, step, curve, batch, model });
  }

  toBatchedJSON() {
    // JSON.stringify later drops a batch or model that is undefined.
    return { ...this.toJSON(), batch: this.batch, model: this.model };
  }

  labColor(illuminant: Illuminant = 'D50', observer: Observer = 'TWO_DEGREE'): BatchedLabColor {
    const { batch, model } = this;
    return new BatchedLabColor({ lab: this.toLab(illuminant, observer), batch, model });
  }

  override toString(): string {
    const { batch, model, start, step, curve } = this;
    return `BatchedSpectrum(batch=${batch}, model=${model}, start=${start}, step=${step}, points=${curve.length})`;
  }
}

/*
 * Adds batch and model to a Lab and carries them through reading, writing and lookup. The static
 * readers bring several JSON forms into the one shape that the constructor takes, and the
 * constructor settles which batch counts. The writers build on the plain output of the parent
 * class and add the tags beside it or around it.
 */
import type { Illuminant, Observer } from '@/color-science/conditions';
import { Lab } from '@/color-science/Lab';
import { toRecord, toText } from '@/lib/json';
import type { LookupOptions } from './ColorProvider';
import { findByBatch } from './findByBatch';
import { readModel } from './readModel';
import { stripBatchSuffix } from './stripBatchSuffix';

/** Batch of a Lab that belongs to no instrument batch. */
export const BATCH_ADJUSTED = 'adjusted';

/**
 * The fields are unknown because they may come straight from JSON; the constructor brings them
 * into shape.
 */
interface BatchedLabSource {
  lab?: unknown;
  device_lab?: unknown;
  batch?: unknown;
  device_batch?: unknown;
  model?: unknown;
}

/** A Lab with the instrument batch (calibration and geometry) and model that it was measured with. */
export class BatchedLabColor extends Lab {
  readonly batch: string;
  readonly model?: string;

  constructor({ lab, device_lab, batch, device_batch, model }: BatchedLabSource) {
    super(Lab.fromJSON(lab ?? device_lab));
    // The device's batch wins over the general one, and "95$$v2" becomes "95". `||` instead of
    // `??` also turns an empty batch into "adjusted", so `batch` is never empty.
    this.batch = stripBatchSuffix(toText(device_batch) ?? toText(batch)) || BATCH_ADJUSTED;
    this.model = readModel(model);
  }

  static override fromJSON(json: unknown): BatchedLabColor {
    const source = toRecord(json);
    const isBatched = 'batch' in source || 'device_batch' in source;
    // Without a batch key the whole object is the Lab; a model beside it is not taken over.
    if (!isBatched) return new BatchedLabColor({ lab: json });
    // In the flat form L, a and b stand beside the batch, so the object itself also serves as the
    // Lab.
    const isFlat = !source.lab && !source.device_lab;
    return new BatchedLabColor(isFlat ? { ...source, lab: json } : source);
  }

  /**
   * `fromJSON` already knows the `device_` keys, so this form needs no reader of its own.
   */
  static override fromAppDataJSON(json: unknown): BatchedLabColor {
    return BatchedLabColor.fromJSON(json);
  }

  static override fromProductServerJSON(json: unknown): BatchedLabColor {
    return BatchedLabColor.fromJSON(json);
  }

  static labsToBatchedLabs(labs: Lab[], batch?: string, model?: string): BatchedLabColor[] {
    return labs.map((lab) => new BatchedLabColor({ lab, batch, model }));
  }

  /** Never answers a requested batch with values of another one. */
  static find(
    labs: readonly BatchedLabColor[],
    illuminant: Illuminant,
    observer: Observer,
    options: LookupOptions = {},
  ): BatchedLabColor | undefined {
    const candidates = labs.filter((lab) => lab.illuminant === illuminant && lab.observer === observer);
    // Without a batch the first match in list order wins, and a model in the options has no
    // effect.
    return options.batch ? findByBatch(candidates, options) : candidates[0];
  }

  toBatchedJSON() {
    // `super.toJSON()` keeps the tags out of the inner Lab; `this.toJSON()` would repeat them
    // there.
    return { ...this.knownModel(), batch: this.batch, lab: super.toJSON() };
  }

  toBatchedAppDataJSON() {
    return { device_batch: this.batch, device_lab: super.toAppDataJSON(), ...this.knownModel() };
  }

  toPlainAppDataJSON() {
    return super.toAppDataJSON();
  }

  override toJSON() {
    // The flat form, which `fromJSON` recognises by its batch key without a `lab`.
    return { ...super.toJSON(), batch: this.batch, ...this.knownModel() };
  }

  override toString(): string {
    return `${super.toString()} [batch=${this.batch}${this.model ? ` model=${this.model}` : ''}]`;
  }

  /**
   * An unknown model is left out of the JSON, though the field itself keeps it.
   */
  private knownModel(): { model?: string } {
    return this.model && this.model.toLowerCase() !== 'unknown' ? { model: this.model } : {};
  }
}

/*
 * Holds one instrument reading of a colour and moves it between JSON and an object. Reading
 * tolerates fields that are absent or stored under another key. Of the two written forms, toJSON
 * keeps all fields, while toAppDataJSON is smaller and takes its Labs from the curve when there is
 * one. The curve also comes first in labColor; the single Lab answers only without it.
 */
import type { Illuminant, Observer } from '@/color-science/conditions';
import { Lab } from '@/color-science/Lab';
import { ModelDetector } from '@/color-science/ModelDetector';
import { Spectrum } from '@/color-science/Spectrum';
import { isRecord, type JsonRecord, toList, toRecord, toText } from '@/lib/json';
import { readModel } from './readModel';

const defaultModel = '4.0';

/**
 * Keeps anything that is not a record as null, so that toJSON writes null for a device that was
 * not given.
 */
const readRecord = (json: unknown): JsonRecord | null => (isRecord(json) ? json : null);

/** A product's colour as one kind of instrument measured it. */
export class MeasuredColor {
  lab = new Lab();
  batch = '';
  model = defaultModel;
  measurement_device_class: JsonRecord | null = null;
  measurement_device: JsonRecord | null = null;
  created_at?: string = new Date().toISOString();
  spectrum?: Spectrum;
  /** Labs of the curve under several conditions. */
  spectrum_labs?: Lab[];
  /** The reading it came from, in its app-data form. */
  raw_data?: unknown;
  scanner?: string;

  static fromJSON(json: unknown): MeasuredColor {
    const source = toRecord(json);
    const deviceClass = toRecord(source.measurement_device_class);
    const color = new MeasuredColor();
    color.lab = Lab.fromJSON(source.lab ?? source.device_lab);
    // The first text found wins: with device_batch "bx1-1" and batch "95" the reading belongs to
    // "bx1-1".
    color.batch = toText(source.device_batch) ?? toText(source.batch) ?? toText(deviceClass.batch) ?? '';
    color.model = readModel(source.model) ?? readModel(deviceClass.model) ?? defaultModel;
    color.measurement_device_class = readRecord(source.measurement_device_class);
    color.measurement_device = readRecord(source.measurement_device);
    // Replaces the construction time that the field starts with, so a reading stored without a
    // time does not pretend to be new.
    color.created_at = toText(source.created_at);
    color.spectrum = source.spectrum ? Spectrum.fromJSON(source.spectrum) : undefined;
    color.spectrum_labs = source.spectrum_labs ? toList(source.spectrum_labs).map(Lab.fromJSON) : undefined;
    color.raw_data = source.raw_data;
    color.scanner = toText(source.scanner);
    return color;
  }

  static fromAppDataJSON(json: unknown): MeasuredColor {
    return MeasuredColor.fromJSON(json);
  }

  /** The form in which product libraries keep it. */
  toJSON() {
    return {
      batch: this.batch,
      model: this.model,
      lab: this.lab.toJSON(),
      measurement_device: this.measurement_device,
      measurement_device_class: this.measurement_device_class,
      spectrum_labs: this.spectrum_labs?.map((lab) => lab.toJSON()),
      spectrum: this.spectrum?.toJSON(),
      raw_data: this.raw_data,
      created_at: this.created_at,
      scanner: this.scanner,
    };
  }

  toAppDataJSON() {
    // Labs worked out from the curve take precedence over stored ones; an empty list leaves the
    // key out of the result.
    const labs = this.spectrum?.labsUnderAllConditions() ?? this.spectrum_labs ?? [];
    return {
      batch: this.batch,
      lab: this.lab.toAppDataJSON(),
      model: this.model,
      ...(labs.length > 0 && { spectrum_labs: labs.map((lab) => lab.toAppDataJSON()) }),
      ...(this.spectrum && { spectrum: this.spectrum.toJSON() }),
    };
  }

  labColor(illuminant: Illuminant = 'D50', observer: Observer = 'TWO_DEGREE'): Lab {
    // The observer matters only for a curve. A plain Lab is converted to the illuminant alone.
    return this.spectrum?.toLab(illuminant, observer) ?? this.lab.toIlluminant(illuminant);
  }

  /**
   * Without a stored time this is the moment of the call, so two reads can differ.
   */
  get created_at_date(): Date {
    return this.created_at ? new Date(this.created_at) : new Date();
  }

  get isBrantix(): boolean {
    return ModelDetector.isBrantix(this.model);
  }

  get isColorZephor(): boolean {
    return ModelDetector.isColorZephor(this.model);
  }

  get isColorZephorPro(): boolean {
    return ModelDetector.isColorZephorPro(this.model);
  }

  get isColorZephor2(): boolean {
    return ModelDetector.isColorZephor2(this.model);
  }

  get isColorZephor3(): boolean {
    return ModelDetector.isColorZephor3(this.model);
  }

  get isBrantix3(): boolean {
    return ModelDetector.isBrantix3(this.model);
  }
}

/*
 * Joins the identity and time of a saved record, which ADBase keeps, with a ColorReading that
 * answers the questions about colour and instrument. The constructor writes time, title and, if
 * needed, the stored id into the reading, and `fromColorReading` reads time and uuid back from
 * there. That loop lets a reading leave its scan and be saved again under the same identity. The
 * reading is shared, not copied, so these changes show to whoever else holds it.
 */
import { toRecord, toText } from '@/lib/json';
import { ADBase } from './ADBase';
import type { ColorProvider } from './ColorProvider';
import { ColorReading } from './ColorReading';
import type { ColorContainer } from './ColorWrapper';
import { colorEnvironment } from './environment';
import type { ProductWithSelectedColor } from './ProductWithSelectedColor';

/**
 * Looked up at each call, so the title follows the strings that the environment has at that
 * moment.
 */
const scanTitle = () => colorEnvironment().strings.color_sensor.color_scan_title;

/** A reading that the user kept. */
export class Scan extends ADBase implements ColorProvider, ColorContainer {
  readonly colorReading: ColorReading;

  /** `source` holds a reading under `colorReading`, or is the stored form of a saved scan. */
  constructor(source: unknown) {
    super(source);
    const { colorReading, _id } = toRecord(source);
    // An instance is taken as it is. Otherwise the whole source is parsed, since a stored scan has
    // the reading's fields at its top level.
    const reading =
      colorReading instanceof ColorReading ? colorReading : ColorReading.fromAppDataJSON(source);
    const storedId = toText(_id);
    // A scan uuid that the reading already carries wins over `_id`. With `_id` 'abc' and none in
    // the reading, `scan_uuid` becomes 'abc'. The extra data is replaced, not changed, so others
    // that hold the old object see no difference.
    if (storedId && !reading.extra_data.scan_uuid) {
      reading.extra_data = { ...reading.extra_data, scan_uuid: storedId };
    }
    reading.locallyCreatedAt = this.locallyCreatedAt;
    // The function itself is handed over, not its present text.
    reading.titleOverride = scanTitle;
    this.colorReading = reading;
  }

  /** A reading that was kept before gets the same uuid, and so replaces its saved scan. */
  static fromColorReading(colorReading: ColorReading): Scan {
    // `created_at` steps in only where the reading has no local time of its own.
    const { created_at, locallyCreatedAt = created_at, extra_data } = colorReading;
    return new Scan({ colorReading, locallyCreatedAt, uuid: extra_data.scan_uuid });
  }

  toServerJSON() {
    // The reading's fields come last and win wherever both parts use the same name.
    return { ...this.baseToServerJSON(), ...this.colorReading.toAppDataJSON() };
  }

  toAppDataJSON() {
    return this.toServerJSON();
  }

  /**
   * Changes the reading before wrapping it: empty or missing texts become null, other entries
   * stay, and `scan_uuid` is set to this scan's uuid even if another was there.
   */
  toWrapper(): ProductWithSelectedColor<ColorReading> {
    const { extra_data } = this.colorReading;
    this.colorReading.extra_data = {
      ...extra_data,
      client_name: extra_data.client_name || null,
      job_name: extra_data.job_name || null,
      color_name: extra_data.color_name || null,
      project_name: extra_data.project_name || null,
      substrate: extra_data.substrate || null,
      notes: extra_data.notes || null,
      sig: extra_data.sig || null,
      sigv1: extra_data.sigv1 || null,
      scan_uuid: this.uuid,
    };
    return this.standardWrapper;
  }

  /** With `sampleWrapper`, lets a saved scan stand where a stored comparison stands. */
  get standardWrapper(): ProductWithSelectedColor<ColorReading> {
    return this.colorReading.asWrapper();
  }

  get sampleWrapper(): undefined {
    return undefined;
  }

  labColor(...conditions: Parameters<ColorReading['labColor']>) {
    return this.colorReading.labColor(...conditions);
  }

  /**
   * Takes the same conditions as `labColor` and gives the same answer.
   */
  toLab(...conditions: Parameters<ColorReading['labColor']>) {
    return this.colorReading.labColor(...conditions);
  }

  hex(...conditions: Parameters<ColorReading['hex']>) {
    return this.colorReading.hex(...conditions);
  }

  spectrum(...options: Parameters<ColorReading['spectrum']>) {
    return this.colorReading.spectrum(...options);
  }

  toColorSearchTerm() {
    return this.colorReading.toColorSearchTerm();
  }

  auxSearchLab() {
    return this.colorReading.auxSearchLab();
  }

  batchedLabs() {
    return this.colorReading.batchedLabs();
  }

  colors() {
    return this.colorReading.colors();
  }

  attributes() {
    return this.colorReading.attributes();
  }

  /**
   * Read through to the reading at each access, so a later change of the reading shows here too.
   */
  get model() {
    return this.colorReading.model;
  }

  get serial() {
    return this.colorReading.serial;
  }

  get supported_batches() {
    return this.colorReading.supported_batches;
  }

  get gloss() {
    return this.colorReading.gloss;
  }

  get extra_data_scan_id() {
    return this.colorReading.extra_data_scan_id;
  }

  isBrantix() {
    return this.colorReading.isBrantix();
  }

  isColorZephor() {
    return this.colorReading.isColorZephor();
  }

  isColorZephorPro() {
    return this.colorReading.isColorZephorPro();
  }

  isColorZephor3() {
    return this.colorReading.isColorZephor3();
  }

  isBrantix3() {
    return this.colorReading.isBrantix3();
  }

  /**
   * Unlike a bare reading, a scan does not show its `color_name` here.
   */
  name(): string {
    return scanTitle();
  }

  title(): string {
    return scanTitle();
  }

  displayTitle(): string {
    return scanTitle();
  }

  images(): string[] {
    return [];
  }

  hasImage(): boolean {
    return false;
  }
}

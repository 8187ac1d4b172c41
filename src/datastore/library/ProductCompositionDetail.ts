import type { ColorReading } from '@/color/ColorReading';
import { MeasuredColor } from '@/color/MeasuredColor';
import { readModel } from '@/color/readModel';
import { Lab } from '@/color-science/Lab';
import { isRecord, toList, toNumber, toRecord, toText } from '@/lib/json';

interface LchRecord {
  L: number;
  C: number;
  H: number;
}

function readLch(json: unknown): LchRecord | undefined {
  if (!isRecord(json)) return undefined;
  return { L: toNumber(json.L) ?? 0, C: toNumber(json.C) ?? 0, H: toNumber(json.H) ?? 0 };
}

/** The instrument whose kind of values it holds: some measure as an older model does. */
const effectiveModel = ({ measurement_device_class, model }: MeasuredColor): string =>
  readModel(measurement_device_class?.model) ?? model;

export const isSameKind = (one: MeasuredColor, other: MeasuredColor): boolean =>
  effectiveModel(one) === effectiveModel(other) && one.model === other.model && one.batch === other.batch;

let latestTime = 0;

/** Another time for each colour: they are told apart by it. */
function newTime(): string {
  latestTime = Math.max(Date.now(), latestTime + 1);
  return new Date(latestTime).toISOString();
}

/** A text without a time zone means the same moment everywhere, and one without a time 1970. */
export function laterTime(time: string | undefined, byMs: number): string {
  const ms = Date.parse(`${time}Z`) || Date.parse(`${time}`) || 0;
  return new Date(ms + byMs).toISOString();
}

/** One colour of a library product, as each kind of instrument has measured it. */
export class ProductCompositionDetail {
  percent_composition?: number;
  lch?: LchRecord;
  hex?: string;
  /** 0xRRGGBB */
  rgb?: number;
  entered_by?: string;
  created_at?: string;
  updated_at?: string;
  adjusted_lab: Lab;
  measured_colors: MeasuredColor[];
  /** A place for a colour that is yet to be measured. It is never stored. */
  isBlankDetail = false;
  /** Whether such a place held a colour before. */
  isCleared = false;

  constructor(json?: unknown) {
    const source = toRecord(json);
    this.percent_composition = toNumber(source.percent_composition);
    this.lch = readLch(source.lch);
    this.hex = toText(source.hex);
    this.rgb = toNumber(source.rgb);
    this.entered_by = toText(source.entered_by);
    this.created_at = toText(source.created_at);
    this.updated_at = toText(source.updated_at);
    this.adjusted_lab = Lab.fromJSON(source.adjusted_lab);
    this.measured_colors = toList(source.measured_colors).map(MeasuredColor.fromJSON);
  }

  static NewFromLab(lab: Lab, entered_by: string): ProductCompositionDetail {
    const now = newTime();
    const detail = new ProductCompositionDetail({ entered_by, created_at: now, updated_at: now });
    detail.setBaseColorInfo(lab, true);
    detail.isBlankDetail = true;
    return detail;
  }

  static FromColorReading(reading: ColorReading, entered_by: string): ProductCompositionDetail {
    const detail = ProductCompositionDetail.NewFromLab(new Lab(), entered_by);
    detail.addMCFromColorReading(reading, entered_by);
    return detail;
  }

  /** Who entered it when: that tells it from the product's other colours, on all phones. */
  get key(): string {
    return `${this.entered_by} ${this.created_at}`;
  }

  toJSON() {
    const { isBlankDetail, isCleared, ...stored } = this;
    return stored;
  }

  copy(): ProductCompositionDetail {
    return Object.assign(new ProductCompositionDetail(), this);
  }

  findMeasurementForDeviceModel(model: string): MeasuredColor | undefined {
    return this.measured_colors.find((color) => effectiveModel(color) === model);
  }

  clearMeasurementForDeviceModel(model: string): void {
    this.measured_colors = this.measured_colors.filter((color) => effectiveModel(color) !== model);
    if (this.measured_colors.length === 0) this.isBlankDetail = this.isCleared = true;
  }

  /** The first measurement gives the colour that is shown; later ones leave it. */
  addMCFromColorReading(reading: ColorReading, entered_by: string): void {
    this.setBaseColorInfo(reading.labColor('D50', 'TWO_DEGREE'), this.measured_colors.length === 0);
    const added = reading.toMeasuredColors(entered_by);
    const kept = this.measured_colors.filter((old) => !added.some((color) => isSameKind(old, color)));
    this.measured_colors = [...kept, ...added];
    this.isBlankDetail = false;
  }

  setBaseColorInfo(lab: Lab, apply: boolean): void {
    if (!apply) return;
    const { L, c, h } = lab.toLCH();
    this.lch = { L, C: c, H: h };
    this.hex = lab.toHex();
    this.rgb = lab.toRGB().toInteger();
    this.percent_composition = 0;
    this.adjusted_lab = new Lab(lab);
  }
}

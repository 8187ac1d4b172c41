import { toFixedText } from '@/lib/toFixedText';
import { adaptToWhite } from './adaptToWhite';
import { type LabCoordinates, labToXyz, xyzToLab } from './cieLab';
import {
  type Conditions,
  type Illuminant,
  type Observer,
  observerText,
  parseIlluminant,
  parseObserver,
} from './conditions';
import type { Vector } from './matrix';
import { type OkLab, type OkLch, okLabToOkLch, xyzToOkLab } from './oklab';
import { fromPolar, toChromaAndHue, toPolar } from './polar';
import { Rgb } from './Rgb';
import { type RgbSpace, rgbToXyz, rgbWhite, xyzToRgb } from './rgbSpaces';
import { toFinite } from './toFinite';
import { whitePoint } from './whitePoint';

export interface Lch extends Conditions {
  L: number;
  c: number;
  /** 0 ≤ h < 360 */
  h: number;
}

type LabValues = LabCoordinates & Conditions;

const valuesOf = ({ L, a, b, illuminant, observer }: LabValues): LabValues => ({
  L,
  a,
  b,
  illuminant,
  observer,
});

/** A CIE Lab colour and the conditions it stands under. Its values have no limits. */
export class Lab implements LabValues {
  readonly L: number;
  readonly a: number;
  readonly b: number;
  readonly illuminant: Illuminant;
  readonly observer: Observer;

  constructor({ L = 0, a = 0, b = 0, illuminant = 'D50', observer = 'TWO_DEGREE' }: Partial<LabValues> = {}) {
    this.L = L;
    this.a = a;
    this.b = b;
    this.illuminant = illuminant;
    this.observer = observer;
  }

  /** Reads the Labs of instruments, services and saved records, and other Lab objects. */
  static fromJSON(json: unknown): Lab {
    const source = (json ?? {}) as Record<string, unknown>;
    return new Lab({
      // Whatever their names say, the "d50" values of product libraries stand under the row's own conditions.
      L: toFinite(source.L ?? source.d50L),
      a: toFinite(source.a ?? source.d50a),
      b: toFinite(source.b ?? source.d50b),
      illuminant: parseIlluminant(source.illuminant),
      observer: parseObserver(source.observer),
    });
  }

  static fromAppDataJSON(json: unknown): Lab {
    return Lab.fromJSON(json);
  }

  static fromProductServerJSON(json: unknown): Lab {
    return Lab.fromJSON(json);
  }

  /** Reads an XYZ with Y = 100 for white. */
  static fromXYZ(xyz: Vector, conditions: Conditions): Lab {
    const [L, a, b] = xyzToLab(xyz, whitePoint(conditions));
    return new Lab({ L, a, b, ...conditions });
  }

  /** An sRGB colour with components from 0 to 255. */
  static fromRGB(
    { r, g, b }: Pick<Rgb, 'r' | 'g' | 'b'>,
    illuminant: Illuminant = 'D50',
    observer: Observer = 'TWO_DEGREE',
  ): Lab {
    const conditions: Conditions = { illuminant, observer };
    const xyz = rgbToXyz([r, g, b], 'srgb');
    return Lab.fromXYZ(adaptToWhite(xyz, rgbWhite, whitePoint(conditions)), conditions);
  }

  static fromHex(hex?: string): Lab {
    return Lab.fromRGB(Rgb.fromHex(hex));
  }

  static fromLCH({ L, c, h, illuminant, observer }: Pick<Lch, 'L' | 'c' | 'h'> & Partial<Conditions>): Lab {
    return new Lab({ L, ...fromPolar(c, h), illuminant, observer });
  }

  /** Any colour that a screen can show. */
  static random(): Lab {
    const component = () => 255 * Math.random();
    return Lab.fromRGB({ r: component(), g: component(), b: component() });
  }

  /** The same appearance under another illuminant; the observer stays. */
  toIlluminant(illuminant: Illuminant): Lab {
    const conditions = { illuminant, observer: this.observer };
    if (illuminant === this.illuminant) return new Lab(this);
    return Lab.fromXYZ(adaptToWhite(this.toXYZ(), whitePoint(this), whitePoint(conditions)), conditions);
  }

  /** XYZ with Y = 100 for white. */
  toXYZ(): Vector {
    return labToXyz([this.L, this.a, this.b], whitePoint(this));
  }

  /** How much of the light comes back, from 0 to 100. */
  lightReflectanceValue(): number {
    return Math.min(100, Math.max(0, this.toXYZ()[1]));
  }

  toRGB(space: RgbSpace = 'srgb'): Rgb {
    return new Rgb(...xyzToRgb(adaptToWhite(this.toXYZ(), whitePoint(this), rgbWhite), space));
  }

  toHex(): string {
    return this.toRGB().toHex();
  }

  hex(): string {
    return this.toHex();
  }

  toLCH(): Lch {
    const { L, a, b, illuminant, observer } = this;
    return { L, ...toChromaAndHue(a, b, 100), illuminant, observer };
  }

  toLchColor(): Lch {
    return this.toLCH();
  }

  toOKLab(): OkLab {
    return xyzToOkLab(this.toXYZ(), whitePoint(this));
  }

  toOKLch(): OkLch {
    return okLabToOkLch(this.toOKLab());
  }

  /** Turns the hue; lightness, chroma and what a subclass adds stay. */
  rotateHue(degrees: number): this {
    const { c, h } = toPolar(this.a, this.b);
    return Object.assign(Object.create(Object.getPrototypeOf(this)), this, fromPolar(c, h + degrees));
  }

  toJSON() {
    return valuesOf(this);
  }

  toAppDataJSON() {
    return valuesOf(this);
  }

  toString(): string {
    const values = [this.L, this.a, this.b].map((value) => toFixedText(value, 2)).join(', ');
    return `${values} (${this.illuminant}/${observerText(this.observer)})`;
  }
}

import { curveForHex, curveForLab } from '@/color-science/curveForColor';
import { Lab } from '@/color-science/Lab';
import type { LabJSON } from '../nativeModules/Colorimeter.types';
import { type SurfaceName, surfaceSamples, wavelengths } from './surfaceSamples';

type LabValues = Pick<LabJSON, 'L' | 'a' | 'b'> & Partial<LabJSON>;

/** An even reflectance, a curve, a Lab (D50 and 2° unless it says otherwise), a hex colour or a sample's name. */
type SurfaceColor = number | number[] | LabValues | SurfaceName | (string & {});

interface SurfaceSetup {
  surface: SurfaceColor;
  /** A fraction: 0.12 = 12 GU. */
  gloss?: number;
  /** Batches that see another colour here, as the readings of a product library do. */
  batches?: Record<string, SurfaceColor>;
}

export type SurfaceInput = SurfaceColor | SurfaceSetup;

export interface Surface {
  gloss?: number;
  /** Fractions at `wavelengths`. */
  curveOf(batch: string): readonly number[];
}

const isSetup = (input: SurfaceInput): input is SurfaceSetup =>
  typeof input === 'object' && 'surface' in input;

const isSampleName = (text: string): text is SurfaceName => Object.hasOwn(surfaceSamples, text);

function curveOfColor(color: SurfaceColor): readonly number[] {
  if (typeof color === 'number') return wavelengths.map(() => color);
  if (Array.isArray(color)) {
    if (color.length === wavelengths.length) return color;
    throw new Error(`A curve needs ${wavelengths.length} values, not ${color.length}`);
  }
  if (typeof color === 'object') return curveForLab(Lab.fromJSON(color)).curve;
  if (isSampleName(color)) return surfaceSamples[color];
  if (/^#?[0-9a-f]{6}$/i.test(color)) return curveForHex(color).curve;
  throw new Error(`There is no surface "${color}"; known are ${Object.keys(surfaceSamples).join(', ')}`);
}

export function readSurface(input: SurfaceInput): Surface {
  const { surface, gloss, batches = {} } = isSetup(input) ? input : { surface: input };
  const curve = curveOfColor(surface);
  const curves = new Map(Object.entries(batches).map(([batch, color]) => [batch, curveOfColor(color)]));
  return { gloss, curveOf: (batch) => curves.get(batch) ?? curve };
}

/** A list is one surface for each scan, unless it is a single curve. */
export function readSurfaceList(input: SurfaceInput | SurfaceInput[]): SurfaceInput[] {
  const isCurve =
    Array.isArray(input) &&
    input.length === wavelengths.length &&
    input.every((value) => typeof value === 'number');
  const list = Array.isArray(input) && !isCurve ? input : [input as SurfaceInput];
  if (list.length === 0) throw new Error('A list of surfaces needs at least one');
  for (const surface of list) readSurface(surface);
  return list;
}

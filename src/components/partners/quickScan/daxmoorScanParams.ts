/*
 * Turns a reading into the partner's query string. The params are first built as an object whose
 * insertion order is the order in the address, then encoded pair by pair; optional parts spread to
 * nothing when their value is missing.
 */
import type { ColorReading } from '@/color/ColorReading';
import type { Illuminant, Observer } from '@/color-science/conditions';
import { ModelDetector } from '@/color-science/ModelDetector';

const firstWavelength = 400;
const wavelengthStep = 10;
/** Up to 700 nm. */
const curveLength = 31;

const modesByBatch = new Map([
  ['cz2-1', 'M1'],
  ['cz2-2', 'M2'],
  ['bx1-1', 'SCE'],
]);

/**
 * The batch matters for a Brantix3 alone, where an unlisted one such as cz2-0 counts as SCI. Other
 * unknown models send neither param.
 */
function instrumentParams({ model, batch }: ColorReading): Record<string, string> {
  if (ModelDetector.isBrantix1Pro(model)) return { device_model: 'Brantix1Pro', meas_mode: 'SCI' };
  if (ModelDetector.isBrantix1(model)) return { device_model: 'Brantix1', meas_mode: 'SCE' };
  if (!ModelDetector.isBrantix3(model)) return {};
  return { device_model: 'Brantix3', meas_mode: modesByBatch.get(batch) ?? 'SCI' };
}

/**
 * Sends the curve just when it has 31 values, since each wavelength is derived from the index:
 * index 30 gives 400 + 10 * 30, so refl_700. A shorter curve would put values under the wrong
 * wavelengths.
 */
function curveParams({ _spectrum }: ColorReading): Record<string, string> {
  const curve = _spectrum?.curve ?? [];
  if (curve.length !== curveLength) return {};
  return Object.fromEntries(
    curve.map((value, index) => [`refl_${firstWavelength + wavelengthStep * index}`, String(value)]),
  );
}

/**
 * Drops trailing zeros: 52.104 gives "52.1", not "52.10".
 */
const twoDecimals = (value: number) => String(Math.round(value * 100) / 100);

/** What the partner's web site needs to know of a scan, in the order in which it goes into the address. */
export function makeDaxmoorScanParams(
  reading: ColorReading,
  illuminant: Illuminant,
  observer: Observer,
  scanId?: string | null,
): Record<string, string> {
  const { L, a, b } = reading.toLab(illuminant, observer);
  const gloss = reading.gloss?.gloss;
  return {
    v: '1.0',
    ...(scanId && { id: scanId }),
    device_serial: reading.serial ?? '',
    device_v: reading.model ?? '',
    ...instrumentParams(reading),
    illum: illuminant,
    obs: observer,
    L: twoDecimals(L),
    a: twoDecimals(a),
    b: twoDecimals(b),
    // Readings hold a hundredth of the gloss units.
    ...(gloss !== undefined && { gu: String(Math.round(100 * gloss)) }),
    ...curveParams(reading),
    utm_source: 'daxmoor_colormatch_app',
    utm_medium: 'app',
    utm_campaign: 'global_colormatch',
    utm_content: 'plp_results',
  };
}

/**
 * Names and values are both encoded, so a serial of "S 1" goes out as S%201.
 */
export const makeDaxmoorScanParamsString = (...scan: Parameters<typeof makeDaxmoorScanParams>): string =>
  Object.entries(makeDaxmoorScanParams(...scan))
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

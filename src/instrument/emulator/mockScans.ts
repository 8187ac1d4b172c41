/*
 * Builds scans from fixed Labs and surface curves, and adds random noise to nearly all numbers.
 * The small helpers make noisy Labs and curves; colorimeterScan joins the Labs into the fields
 * that three of the scans share, and ColorReading.fromJSON turns the result into a reading. Labs
 * are matched to their conditions by position alone, so their order must be that of allConditions.
 */
import { scaleLinear } from 'd3-scale';
import { ColorReading } from '@/color/ColorReading';
import { allConditions, type Conditions, observerText } from '@/color-science/conditions';
import { Spectrum } from '@/color-science/Spectrum';
import { toCurveJSON } from '@/platform/simulator/measure';
import { surfaceSamples, wavelengths } from '@/platform/simulator/surfaceSamples';

type LabValues = readonly [L: number, a: number, b: number];
type Curve = readonly number[];

const between = (least: number, most: number) => least + (most - least) * Math.random();

/**
 * Each value gets its own offset: with a noise of 2, an L of 56.116 lands between 54.116 and
 * 58.116.
 */
const withNoise = (values: Curve, noise: number) =>
  values.map((value) => between(value - noise, value + noise));

const noisyCurve = (curve: Curve, noise: number) => toCurveJSON(withNoise(curve, noise));

function noisyLab(values: LabValues, { illuminant, observer }: Conditions, noise: number) {
  const [L, a, b] = withNoise(values, noise);
  return { L, a, b, illuminant, observer: observerText(observer) };
}

/**
 * The second number is whole, from 300 to 899, as the upper end is never reached.
 */
const randomGloss = () => ({ gloss: between(0, 0.3), fifth_element: Math.floor(between(300, 900)) });

/** Sees the same surface a little differently: the curve runs through these values, keyed by wavelength. */
function variant(curve: Curve, values: Record<number, number>): Curve {
  // Object keys are text, so they become numbers again; whole-number keys come in rising order,
  // which gives the scale a sorted domain.
  const known = Object.entries(values).map(([wavelength, value]) => [Number(wavelength), value]);
  // The scale maps a wavelength to the distance between the wanted value and the curve. Each key
  // has to be one of the wavelengths, else the lookup finds nothing and the shift becomes NaN.
  const shift = scaleLinear(
    known.map(([wavelength]) => wavelength),
    known.map(([wavelength, value]) => value - curve[wavelengths.indexOf(wavelength)]),
  );
  // Between two given wavelengths the shift is blended: at 410, halfway from 400 to 420, it is the
  // mean of both. Outside them the scale isn't clamped and carries the nearest slope on.
  return curve.map((value, index) => value + shift(wavelengths[index]));
}

const noisyCurves = (curves: Record<string, Curve>, noise: number) =>
  Object.entries(curves).map(([batch, curve]) => ({ batch, curve: noisyCurve(curve, noise) }));

/**
 * Four values become 32 numbers, the first eight alike, then the next eight.
 */
const inGroupsOfEight = (...values: number[]) => values.flatMap((value) => Array<number>(8).fill(value));

const { yellow, 'grey-blue': greyBlue, 'blue-green': blueGreen } = surfaceSamples;

/**
 * One batch has the sample itself, the other two are bent from it, so the batches disagree
 * slightly, as for one surface seen by different ones.
 */
const yellowCurves = {
  'bx1-2': variant(yellow, { 400: 0.0814, 590: 0.561, 700: 0.5546 }),
  'cz2-2': yellow,
  'po-2': variant(yellow, { 400: 0.0652, 590: 0.5702, 700: 0.564 }),
};

const greyBlueCurves = {
  'cz2-2': greyBlue,
  'bx1-2': variant(greyBlue, { 400: 0.28747, 420: 0.33693, 700: 0.28962 }),
  'po-2': variant(greyBlue, { 400: 0.2802, 420: 0.33029, 700: 0.2755 }),
};

/** The Labs that are known, in the order of all conditions, and those of the curve under the others. */
function labsUnderAllConditions(known: readonly LabValues[], curve: Curve): LabValues[] {
  // The curve is used without noise here; colorimeterScan adds the noise to the finished Labs.
  const spectrum = Spectrum.fromJSON(toCurveJSON(curve));
  return allConditions.map(({ illuminant, observer }, index) => {
    const { L, a, b } = spectrum.toLab(illuminant, observer);
    // With four known Labs, the first four conditions take them and the later ones are calculated
    // from the curve.
    return known[index] ?? [L, a, b];
  });
}

interface ColorimeterScan {
  model: string;
  batch: string;
  serial: string;
  /** The instrument's own Lab, under D50 for 2° and 10°. */
  adjusted: readonly [LabValues, LabValues];
  /** Labs by their batches, in the order of all conditions. */
  labs: Record<string, readonly LabValues[]>;
  /** How far each Lab value may lie off. */
  noise: number;
}

/**
 * The noise is drawn anew for each Lab. The same known Lab can therefore differ between
 * adjusted_lab and its batch, by up to 4 in each value when the noise is 2.
 */
const colorimeterScan = ({ adjusted, labs, noise, ...scan }: ColorimeterScan) => ({
  ...scan,
  adjusted_lab: noisyLab(adjusted[0], allConditions[0], noise),
  adjusted_lab_10_degree: noisyLab(adjusted[1], allConditions[1], noise),
  batched_labs: Object.entries(labs).flatMap(([batch, values]) =>
    values.map((value, index) => ({ batch, lab: noisyLab(value, allConditions[index], noise) })),
  ),
});

/** Scans as instruments would take them, for emulators, which have no Bluetooth. Each is a little different. */
export const mockScans = {
  // A getter, so each read draws a new scan; keep the result when two uses must agree. The raw
  // color is the one part here without noise.
  get CZ1MockScan(): ColorReading {
    return ColorReading.fromJSON({
      ...colorimeterScan({
        model: '4.0',
        batch: '95',
        serial: 'mock-cz1',
        adjusted: [
          [56.116, 2.356, 21.841],
          [58.129, 4.497, 20.685],
        ],
        labs: { '95': [[56.116, 2.356, 21.841]], '99': [[56.103, 3.207, 22.013]] },
        noise: 2,
      }),
      raw_color: [5209, 6005, 1503],
    });
  },

  get CZ2MockScan(): ColorReading {
    const known: readonly LabValues[] = [
      [42.284, -19.413, -10.042],
      [42.873, -20.452, -8.495],
      [42.232, -20.005, -9.955],
      [42.796, -20.98, -8.453],
    ];
    // This scan carries no curve: the blue-green sample only supplies Labs for conditions beyond
    // the known four.
    return ColorReading.fromJSON({
      ...colorimeterScan({
        model: '16.0',
        batch: 'cz2-2',
        serial: 'mock-cz2',
        adjusted: [known[0], known[1]],
        labs: {
          'cz2-2': labsUnderAllConditions(known, blueGreen),
          '95': [[41.501, -16.49, -9.795]],
          '99': [[41.605, -18.62, -9.725]],
        },
        noise: 2,
      }),
      gloss: randomGloss(),
      raw_color: withNoise(inGroupsOfEight(0.10536, 0.16, 0.125, 0.08187), 0.01),
    });
  },

  get CZ3MockScan(): ColorReading {
    const known: readonly LabValues[] = [
      [72.97, 7.86, 66.58],
      [71.55, 12.9, 65.48],
      [72.2, 4.06, 65.98],
      [70.5, 10.14, 64.19],
    ];
    // The main curve and the one of batch cz2-2 both start from the yellow sample but get their
    // own noise, 0.005 and 0.01, so they aren't equal.
    return ColorReading.fromJSON({
      ...colorimeterScan({
        model: '16.2',
        batch: 'cz2-2',
        serial: 'mock-cz3',
        adjusted: [known[0], known[1]],
        labs: {
          'cz2-2': labsUnderAllConditions(known, yellow),
          '95': [[70.54, 6.7, 63.65]],
          '99': [[70.49, 8.35, 63.69]],
        },
        noise: 0.5,
      }),
      ...noisyCurve(yellow, 0.005),
      gloss: randomGloss(),
      raw_color: withNoise([...yellow, 0.5678], 0.005),
      batched_curves: noisyCurves(yellowCurves, 0.01),
    });
  },

  // Has to be called, unlike the getters above. It gives curves but no Labs, neither adjusted nor
  // by batch.
  RandomBrantixScan: (): ColorReading =>
    ColorReading.fromJSON({
      model: '17.0',
      batch: 'cz2-2',
      serial: 'mock-brantix3',
      ann_version_name: 'Default',
      ...noisyCurve(greyBlue, 0.01),
      gloss: randomGloss(),
      raw_color: withNoise(inGroupsOfEight(0.12633, 0.13935, 0.118, 0.10884), 0.01),
      batched_curves: noisyCurves(greyBlueCurves, 0.01),
    }),
};

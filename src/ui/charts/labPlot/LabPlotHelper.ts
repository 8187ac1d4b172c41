import { contrastingHex } from '@/color/contrastingHex';
import { Lab } from '@/color-science/Lab';
import { toFixedText } from '@/lib/toFixedText';

const bandCount = 25;
const stopsPerBand = 11;
/** Around a standard without a sample. */
const loneRange = 10;

/** A line that can be seen on a color, and the color through it. */
const crossColor = (lab: Lab) => `${contrastingHex(lab.toHex())}77`;

/** Where a sample lies around its standard. Both scales grow with the distance of the two. */
export class LabPlotHelper {
  constructor(
    readonly standardLab: Lab,
    readonly sampleLab?: Lab,
  ) {}

  /** The bar from lighter to darker than the standard. */
  get lightPlot() {
    const { standardLab: standard, sampleLab: sample } = this;
    const distance = sample ? Math.abs(standard.L - sample.L) : 0;
    const rangeOfPair = distance < 3 ? 3 : distance + 2;
    const range = sample ? rangeOfPair : loneRange;
    const top = standard.L + range;
    const bottom = standard.L - range;
    return {
      range,
      topPoint: new Lab({ ...standard, L: top }),
      bottomPoint: new Lab({ ...standard, L: bottom }),
      /** From 0 at the top to 1 at the bottom. */
      sampleY: sample ? 1 - (sample.L - bottom) / (2 * range) : 0,
      standardLabCrossColor: crossColor(standard),
      sampleLabCrossColor: crossColor(sample ?? standard),
      labelText: { top: `L: ${toFixedText(top, 0)}`, bottom: `L: ${toFixedText(bottom, 0)}` },
    };
  }

  /** The plane of all hues and chromas around the standard, at the mean lightness of both colors. */
  get ABPlot() {
    const { standardLab: standard, sampleLab: sample } = this;
    const radius = sample
      ? Math.max(5, 3 + Math.max(Math.abs(standard.a - sample.a), Math.abs(standard.b - sample.b)))
      : loneRange;
    const left = standard.a - radius;
    const bottom = standard.b - radius;
    return {
      radius,
      /** As fractions of the plane, from its top left corner. */
      samplePosition: sample
        ? { x: (sample.a - left) / (2 * radius), y: 1 - (sample.b - bottom) / (2 * radius) }
        : null,
      axisColor: crossColor(standard),
      labelText: {
        top: `b: ${toFixedText(standard.b + radius, 1)}`,
        bottom: `b: ${toFixedText(bottom, 1)}`,
        left: `a: ${toFixedText(left, 1)}`,
        right: `a: ${toFixedText(standard.a + radius, 1)}`,
      },
    };
  }

  /** The colors of the plane: from top to bottom, each band from left to right. */
  get bands(): string[][] {
    const { standardLab: standard, sampleLab: sample = standard } = this;
    const { radius } = this.ABPlot;
    const L = (standard.L + sample.L) / 2;
    return Array.from({ length: bandCount }, (_, band) => {
      const b = standard.b + radius - ((band + 0.5) * 2 * radius) / bandCount;
      return Array.from({ length: stopsPerBand }, (_stop, stop) => {
        const a = standard.a - radius + (stop * 2 * radius) / (stopsPerBand - 1);
        return new Lab({ ...standard, L, a, b }).toHex();
      });
    });
  }
}

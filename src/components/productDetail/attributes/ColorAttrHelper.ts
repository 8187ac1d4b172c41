import { CurrentUser } from '@/account/CurrentUser';
import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorProvider } from '@/color/ColorProvider';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { IllObsString } from '@/color/IllObsString';
import { colorToClosestOrvikNotationString } from '@/color/orvik/closestOrvikNotation';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { Lab } from '@/color-science/Lab';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { toFixedText } from '@/lib/toFixedText';

/** A row of numbers, each under its own letter. */
const group = (
  k: string,
  values: Record<string, number>,
  decimals: number[] = [1, 1, 1],
): FilterDescriptor => ({
  k,
  vals: Object.entries(values).map(([name, value], index) => ({
    k: name,
    v: toFixedText(value, decimals[index] ?? 1),
  })),
});

function titleOf(lab: Lab & { batch?: string }): string {
  const mode = MeasurementModeManager.getDisplayableMeasurementModeText(lab.batch);
  return `${IllObsString(lab.illuminant, lab.observer)} Lab${mode ? ` (${mode})` : ''}`;
}

/** Writes a color in every notation. */
export class ColorAttrHelper {
  constructor(
    private readonly color: ColorProvider,
    private readonly illuminant: Illuminant,
    private readonly observer: Observer,
    private readonly targetBatch?: string | null,
    /** On which a product search has matched the color. */
    private readonly matchingLab?: Lab | null,
  ) {}

  attributes(): FilterDescriptor[] {
    const lab = this.matchingLab ?? this.labUnder(this.illuminant, this.observer);
    const { L, a, b } = lab;
    const lch = lab.toLCH();
    const standardLab = this.labUnder('D50', 'TWO_DEGREE');
    const okLab = standardLab.toOKLab();
    const okLch = standardLab.toOKLch();
    const { r: R, g: G, b: B } = lab.toRGB();
    const adobe = lab.toRGB('adobe_rgb');
    const { hue: H, saturation: S, brightness } = lab.toRGB().toHSB();
    return [
      group(titleOf(lab), { L, a, b }),
      ...this.reflectance(),
      group('LCH', { L: lch.L, C: lch.c, H: lch.h }),
      group('OKLab', { L: okLab.L, a: okLab.a, b: okLab.b }, [4, 4, 4]),
      group('OKLCh', { L: okLch.L, C: okLch.c, h: okLch.h }, [4, 4, 1]),
      group('sRGB', { R, G, B }),
      group('Adobe RGB', { R: adobe.r, G: adobe.g, B: adobe.b }),
      group('HSB', { H, S, B: brightness }),
      group('HSV', { H, S, V: brightness }),
      { k: 'HEX', vals: [{ k: 'hex', v: lab.hex() }] },
      ...this.orvikNotation(),
    ];
  }

  private labUnder(illuminant: Illuminant, observer: Observer): BatchedLabColor {
    return this.color.labColor(illuminant, observer, { batch: this.targetBatch });
  }

  /** Painters know it from daylight, whatever the user's conditions are. */
  private reflectance(): FilterDescriptor[] {
    const value = this.labUnder('D65', 'TEN_DEGREE').lightReflectanceValue();
    return value ? [group('LRV', { LRV: value })] : [];
  }

  private orvikNotation(): FilterDescriptor[] {
    if (!CurrentUser.hasOrvikNotationAccess()) return [];
    const v = colorToClosestOrvikNotationString(this.color, this.targetBatch);
    return v ? [{ k: 'Exact Orvik', kt: 'Exact Orvik', v, vt: v }] : [];
  }
}

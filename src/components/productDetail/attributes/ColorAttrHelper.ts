/*
 * Turns one color into table rows of titles and texts. The first row is the Lab matched by a
 * search, if there is one, or else the color under the chosen conditions; hex is taken from that
 * same Lab. Reflectance, OKLab and OKLCh have fixed conditions, so they can belong to another
 * illuminant or observer than the first row.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorProvider } from '@/color/ColorProvider';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { IllObsString } from '@/color/IllObsString';
import { colorToClosestOrvikNotationString } from '@/color/orvik/closestOrvikNotation';
import { COLOR_FORMAT_TITLES } from '@/color/readout/colorFormats';
import { formatColorReadout } from '@/color/readout/formatColorReadout';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { Lab } from '@/color-science/Lab';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { toFixedText } from '@/lib/toFixedText';

/** Lab, hex and the inks have rows of their own. */
const { lab: _lab, hex: _hex, cmyk: _cmyk, lch, oklab, oklch, ...others } = COLOR_FORMAT_TITLES;
/**
 * Key order here is row order: these three come first, and a format newly added to
 * COLOR_FORMAT_TITLES follows them without a change here.
 */
const titles = { lch, oklab, oklch, ...others };

/** A row of numbers, each under its own letter. */
const group = (k: string, values: Record<string, number>): FilterDescriptor => ({
  k,
  vals: Object.entries(values).map(([name, value]) => ({ k: name, v: toFixedText(value, 1) })),
});

/**
 * Takes the conditions from the Lab itself, not from the constructor, so a matched Lab is titled
 * by its own, as in "D50 2° Lab". A measurement mode follows in brackets if there is one to show.
 */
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
    // A matched Lab overrides the chosen illuminant and observer.
    const lab = this.matchingLab ?? this.labUnder(this.illuminant, this.observer);
    const { L, a, b } = lab;
    const standardLab = this.labUnder('D50', 'TWO_DEGREE');
    const input = { lab, okLab: standardLab.toOKLab(), okLch: standardLab.toOKLch() };
    return [
      group(titleOf(lab), { L, a, b }),
      ...this.reflectance(),
      ...Object.entries(titles).map(([format, k]) => ({
        k,
        vals: formatColorReadout({ format, ...input }).map(({ label, value }) => ({ k: label, v: value })),
      })),
      { k: 'HEX', vals: [{ k: 'hex', v: lab.hex() }] },
      ...this.orvikNotation(),
    ];
  }

  /**
   * Passes the target batch along, so that the rows computed under different conditions ask for
   * the same one.
   */
  private labUnder(illuminant: Illuminant, observer: Observer): BatchedLabColor {
    return this.color.labColor(illuminant, observer, { batch: this.targetBatch });
  }

  /** Painters know it from daylight, whatever the user's conditions are. */
  private reflectance(): FilterDescriptor[] {
    // A value of 0 counts as none. The empty array then spreads to no row at all.
    const value = this.labUnder('D65', 'TEN_DEGREE').lightReflectanceValue();
    return value ? [group('LRV', { LRV: value })] : [];
  }

  /**
   * Has no vals, so the table prints vt under kt; k and v repeat them for readers of the plain
   * fields.
   */
  private orvikNotation(): FilterDescriptor[] {
    if (!CurrentUser.hasOrvikNotationAccess()) return [];
    const v = colorToClosestOrvikNotationString(this.color, this.targetBatch);
    return v ? [{ k: 'Exact Orvik', kt: 'Exact Orvik', v, vt: v }] : [];
  }
}

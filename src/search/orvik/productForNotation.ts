import { Product } from '@/color/Product';
import { type OrvikColorNotation, orvikDataset } from '@/color-science/orvik/orvikData';
import { Spectrum } from '@/color-science/Spectrum';
import { once } from '@/lib/once';
import { themeProvider } from '@/theme/themeManager';

const entriesByNotation = once(() => new Map(orvikDataset().map((entry) => [entry.orvik.notation, entry])));

const attribute = (k: string, v: string) => ({ k, v, kt: k, vt: v });

/** Readers work out the Labs under all conditions from the curve, when they need them. */
function measuredBy(model: string, batch: string, curve: readonly number[]) {
  const spectrum = new Spectrum(400, 10, curve);
  return { model, batch, lab: spectrum.toLab('D50', 'TEN_DEGREE'), spectrum };
}

/** A notation as a product that can be matched, compared and saved. Both "S 2050-B" and "Orvik 2050-B" name one. */
export function productForNotation(text: string): Product | undefined {
  const notation = text.replace('Orvik', 'S');
  const entry = entriesByNotation().get(notation);
  if (!entry) return undefined;
  const { lab, curves } = entry;
  return Product.fromJSON({
    uuid: notation,
    product_attributes: [
      attribute('name', notation),
      attribute('vendor', 'Orvik'),
      attribute('collection', 'Orvik 2050'),
    ],
    colors: [
      {
        lab,
        hex: lab.hex(),
        mcs: [
          { model: '4.0', batch: '95', lab },
          measuredBy('12.0', 'bx1-3', curves['bx1-2']),
          ...(themeProvider.options.orvikNavigator?.useBrantixData
            ? [measuredBy('11.0', 'bx1-1', curves['bx1-1']), measuredBy('11.1', 'bx1-2', curves['bx1-2'])]
            : []),
        ],
      },
    ],
  });
}

export const getProductForNotation = ({ orvik }: OrvikColorNotation): Product | undefined =>
  productForNotation(orvik.notation);

import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { curveForHex } from '@/color-science/curveForColor';
import { Lab } from '@/color-science/Lab';
import { recompute } from '@/search/quilletColor/recompute';

/** Colours from all over, each another one. */
const hexOf = (index: number) => `#${(((index + 1) * 0x3f2b17) & 0xffffff).toString(16).padStart(6, '0')}`;

/** A scan as the cloud keeps it. The serial number of a simulated instrument tells its model. */
export function makeReading(index: number, serial: string) {
  const { curve } = curveForHex(hexOf(index));
  const raw_colors = [...curve, curve[curve.length - 1]];
  return ColorReading.fromJSON({ ...recompute({ serial, raw_colors }), gloss: { gloss: 4 } }).toAppDataJSON();
}

/** A paint as the cloud keeps it. */
export function makeProduct(index: number) {
  const hex = hexOf(index);
  const lab = Lab.fromHex(hex).toJSON();
  const spectrum = curveForHex(hex).toJSON();
  const mcs = ['bx1-2', 'cz2-2'].map((batch) => ({ batch, lab, spectrum }));
  const attribute = (k: string, v: string) => ({ k, kt: k, v, vt: v });
  return Product.fromJSON({
    uuid: `sample-product-${index}`,
    product_attributes: [attribute('name', `Paint ${index}`), attribute('vendor', 'Acme')],
    colors: [{ hex, lab, comp: 1, mcs }],
  }).toAppDataJSON();
}

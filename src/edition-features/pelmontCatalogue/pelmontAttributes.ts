import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { attr } from '@/color/items/extractExtraDataAsAttrs';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import { partnerSettings } from '@/theme/partnerSettings';
import { pelmontColorLookup } from './pelmontColorLookup';

/** The values that the firm gives a color; null for colors that aren't its own. */
export async function pelmontColorAttrs(wrapper: ColorWrapper): Promise<FilterDescriptor[] | null> {
  const color = await pelmontColorLookup.fetchPelmontColor({ wrapper });
  if (!color) return null;
  const { lrv, red, green, blue } = color;
  const channels = { R: red, G: green, B: blue };
  return [
    attr('LRV', Math.round(lrv)),
    { k: 'RGB', vals: Object.entries(channels).map(([k, value]) => ({ k, v: String(value) })) },
  ];
}

/** What can be said of a paint that the catalogue lacks. */
function attributesOfUnknown({ product }: ColorWrapper): FilterDescriptor[] {
  const { codePrefix, collection } = partnerSettings.pelmont.retailLine;
  const code = product && new ProductAttributeHelper(product).code();
  return code?.startsWith(codePrefix) ? [attr('Collection', collection)] : (product?.attributes() ?? []);
}

/** Where a paint of the firm is used and found; of others what their library says. */
export async function pelmontProductAttrs(wrapper: ColorWrapper): Promise<FilterDescriptor[]> {
  const color = await pelmontColorLookup.fetchPelmontColor({ wrapper, matchByName: true });
  if (!color) return attributesOfUnknown(wrapper);
  const { isInterior, isExterior, storeStripLocator } = color;
  const uses = [isInterior && 'Interior', isExterior && 'Exterior'].filter(Boolean);
  return [
    attr('Availability', uses.join(' / ') || 'None'),
    ...(storeStripLocator ? [attr('Locator Number', storeStripLocator)] : []),
  ];
}

/*
 * Derives price band, guarantee and displayed attributes of a product from the text of its
 * attributes. The first three rules read lower-cased values through one helper and look for parts
 * of words, so spelling in capitals doesn't matter to them. The rewriting of attributes works on
 * the raw list instead and applies to the Mirvo theme alone.
 */
import { AlertManager } from '@/app/alerts/AlertManager';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { AttributeProvider } from '@/color/ProductAttributeHelper';
import { strings } from '@/i18n/strings';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { themeManager } from '@/theme/themeManager';

// The Mirvo edition sells coated steel: what a colour costs, and whether the maker guarantees it.

function valuesOf(product: AttributeProvider) {
  const helper = new ThemedAttrHelper(product);
  // A missing attribute becomes an empty text, so the searches below simply find nothing in it.
  const value = (key: string) => helper.valForAttr(key)?.toLowerCase() ?? '';
  return { value, name: helper.name()?.toLowerCase() ?? '' };
}

const isOfOtherStandard = (vendor: string) => vendor.includes('ral') || vendor.includes('british standard');
const isMadeToOrder = (range: string) => range.includes('feasible') || range.includes('almanor');

export function priceBand(product: AttributeProvider): '€' | '€€' {
  const { value, name } = valuesOf(product);
  // Joined into one text, so a word counts in whichever of the three attributes it stands.
  // "Lucenta" in one of them and "oxide red" in the name give the higher band.
  const ranges = ['product', 'colour category', 'colour availability'].map(value).join(' ');
  const isSpecialRed = ranges.includes('lucenta') && name.includes('oxide red');
  return isSpecialRed || isOfOtherStandard(value('vendor')) || isMadeToOrder(ranges) ? '€€' : '€';
}

/** Whether the badge may stand beside a guaranteed product. */
export function showsGuaranteeBadge(product: AttributeProvider): boolean {
  const { value } = valuesOf(product);
  return !isOfOtherStandard(value('vendor')) && !isMadeToOrder(value('collection'));
}

export function hasVostrelGuarantee(product?: AttributeProvider | null): boolean {
  if (!product) return false;
  const { value } = valuesOf(product);
  // The word "feasible" in the availability overrules the product line.
  return value('product').includes('plendor') && !value('colour availability').includes('feasible');
}

export const showNoVostrelAlert = (): void =>
  AlertManager.showAlert(
    'Contact Mirvo Steel',
    'This color is not part of the Mirvo Steel standard library. Please contact your Mirvo Steel representative for guarantee information.',
    [{ text: strings.buttons.ok }],
  );

/**
 * Compared with trimmed, lower-cased keys, so entries here must be in lower case.
 */
const ownerKeys = ['collection', 'category', 'type', 'reference type', 'vendor'];

function toSteelAttribute(attribute: FilterDescriptor): FilterDescriptor[] {
  const { k, v = '' } = attribute;
  const key = k.trim().toLowerCase();
  if (ownerKeys.includes(key)) return [];
  // A code such as "RAL 9010" is shown as a colour reference, while one like "P123" is left out
  // below. Both tests heed capitals, and other codes stay as they are.
  if (key === 'code' && /^(RAL|BS)/.test(v)) {
    return [{ ...attribute, k: 'colour reference', kt: 'colour reference' }];
  }
  return key === 'code' && v.startsWith('P') ? [] : [{ ...attribute, k: key }];
}

/** The attributes of the maker's own products as its customers know them. */
export function updateMirvoAttrs(attributes: FilterDescriptor[]): FilterDescriptor[] {
  // Other themes get the very same array back; from here on the result is a new array of copies,
  // and the input isn't changed.
  if (!themeManager.isMirvo) return attributes;
  const isOwnProduct = attributes.some(
    ({ k, v }) => k.toLowerCase() === 'vendor' && v?.toLowerCase().startsWith('mirvo'),
  );
  const shown = isOwnProduct ? attributes.flatMap(toSteelAttribute) : attributes;
  return shown.map((attribute) => ({ ...attribute, v: attribute.v?.trim() }));
}

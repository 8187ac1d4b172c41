/*
 * Reads the texts that name an item's product and chooses its identifier by edition: pelmont
 * combines vendor and first code, the others take the uuid.
 */
import { colorEnvironment } from '../environment';
import { ProductAttributeHelper } from '../ProductAttributeHelper';
import { extractProduct } from './extractProduct';
import { firstCodeOf } from './firstCodeOf';
import { generateProductCodeIdentifier } from './generateProductCodeIdentifier';

/** Name, displayed code, vendor and identifier of an item's product; empty texts for what it lacks. */
export function extractProductNameAndCode(item: unknown): [string, string, string, string] {
  const product = extractProduct(item);
  if (!product) return ['', '', '', ''];

  const attributes = new ProductAttributeHelper(product);
  const [name = '', code = '', vendor = ''] = ['name', 'code', 'vendor'].map((key) =>
    attributes.valForAttr(key),
  );
  const identifier =
    colorEnvironment().theme.name === 'pelmont'
      ? generateProductCodeIdentifier(firstCodeOf(code), vendor)
      : product.uuid;
  // Only the displayed code is changed, and only at its first comma; the identifier above was made
  // from the code as stored.
  return [name, code.replace(',', ' •'), vendor, identifier ?? ''];
}

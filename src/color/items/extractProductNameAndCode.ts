import { colorEnvironment } from '../environment';
import { ProductAttributeHelper } from '../ProductAttributeHelper';
import { extractProduct } from './extractProduct';
import { generateProductCodeIdentifier } from './generateProductCodeIdentifier';

const codeSeparator = ' • ';

/** Name, displayed code, vendor and identifier of an item's product; empty texts for what it lacks. */
export function extractProductNameAndCode(item: unknown): [string, string, string, string] {
  const product = extractProduct(item);
  if (!product) return ['', '', '', ''];

  const attributes = new ProductAttributeHelper(product);
  const [name = '', code = '', vendor = ''] = ['name', 'code', 'vendor'].map((key) =>
    attributes.valForAttr(key),
  );
  const firstCode = code.includes(codeSeparator) ? code.split(codeSeparator, 1)[0].trim() : code;
  const identifier =
    colorEnvironment().theme.name === 'pelmont'
      ? generateProductCodeIdentifier(firstCode, vendor)
      : product.uuid;
  return [name, code.replace(',', ' •'), vendor, identifier ?? ''];
}

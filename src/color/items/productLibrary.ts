/*
 * Answers which library an item belongs to, by handing its attributes to ProductAttributeHelper.
 */
import { toRecord } from '@/lib/json';
import { type AttributeProvider, ProductAttributeHelper } from '../ProductAttributeHelper';

const hasAttributes = (value: unknown): value is AttributeProvider =>
  typeof toRecord(value).attributes === 'function';

/** The attributes of an item, else those of the product it holds. */
function attributesOf(item: unknown): ProductAttributeHelper {
  // An item's own attributes method wins; otherwise its product is tried, one level deep. If
  // neither has one, the helper is built on null.
  const source = hasAttributes(item) ? item : toRecord(item).product;
  return new ProductAttributeHelper(hasAttributes(source) ? source : null);
}

export const isCorvaneProduct = (item: unknown): boolean => attributesOf(item).isCorvaneProduct();
export const isOrvikProduct = (item: unknown): boolean => attributesOf(item).isOrvikProduct();
export const isRALProduct = (item: unknown): boolean => attributesOf(item).isRALProduct();

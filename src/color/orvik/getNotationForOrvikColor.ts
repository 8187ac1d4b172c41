import { type OrvikColorNotation, orvikNotations } from '@/color-science/orvik/orvikData';
import { once } from '@/lib/once';
import { type AttributeProvider, ProductAttributeHelper } from '../ProductAttributeHelper';

const notationsByName = once(
  () => new Map(orvikNotations().map((notation) => [notation.orvik.notation, notation])),
);

/** The notation that a product of the Orvik library stands for. Some libraries name their products otherwise. */
export function getNotationForOrvikColor(product?: AttributeProvider | null): OrvikColorNotation | undefined {
  const attributes = new ProductAttributeHelper(product);
  return notationsByName().get(attributes.valForAttr('orvik notation') ?? attributes.name() ?? '');
}

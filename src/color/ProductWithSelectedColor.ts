/*
 * Pairs a container of colours with the index of the chosen one. The index is fixed, so choosing
 * another colour makes a new wrapper around the same container.
 */
import type { ColorProvider } from './ColorProvider';
import type { ColorContainer, ColorWrapper } from './ColorWrapper';

/** The shape in which colours travel between screens, searches and exports. */
export class ProductWithSelectedColor<Container extends ColorContainer = ColorContainer>
  implements ColorWrapper
{
  readonly selectedIndex: number;
  device_model?: string;

  constructor(
    readonly product: Container,
    index?: number | null,
  ) {
    // A missing index stands for the first colour.
    this.selectedIndex = index || 0;
  }

  get productWithSelectedColor(): this {
    return this;
  }

  selectedColor(): ColorProvider | undefined {
    // Undefined if the index lies past the last colour.
    return this.product.colors()[this.selectedIndex];
  }

  withSelectedIndex(index?: number | null): ProductWithSelectedColor<Container> {
    return new ProductWithSelectedColor(this.product, index);
  }
}

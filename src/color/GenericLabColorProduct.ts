/*
 * Wraps one bare Lab as a colour container with a single colour, no images and no attributes.
 */
import type { Lab } from '@/color-science/Lab';
import type { ColorContainer } from './ColorWrapper';
import { GenericColorProvider } from './GenericColorProvider';

/** Lets a bare Lab be searched and compared like a product. */
export class GenericLabColorProduct implements ColorContainer {
  private ownTitle = '';

  constructor(private readonly lab: Lab) {}

  static fromLabColor(lab: Lab): GenericLabColorProduct {
    return new GenericLabColorProduct(lab);
  }

  setTitle(title: string): void {
    this.ownTitle = title;
  }

  /**
   * An empty title counts as unset, so the hex text of the Lab stands in until setTitle receives a
   * non-empty one.
   */
  title(): string {
    return this.ownTitle || this.lab.hex();
  }

  colors() {
    return [GenericColorProvider(this.lab)];
  }

  images(): string[] {
    return [];
  }

  attributes(): [] {
    return [];
  }

  hasImage(): boolean {
    return false;
  }
}

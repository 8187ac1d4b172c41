import type { ColorSource, LibraryProduct } from '../LibraryProduct';
import { pictureUrl } from './pictureUrl';
import { type SampleAttributes, sampleProduct } from './sampleProduct';

export const testProductNames = ['Brick', 'Rose', 'Loner', 'No Answer', 'No Picture'] as const;

const brick = { L: 50, a: 40, b: 20 };
const measured = ['95', 'bx1-2', 'cz2-2'];

const sources: Record<(typeof testProductNames)[number], ColorSource & { picture?: string }> = {
  Brick: { lab: brick, batches: measured },
  Rose: { lab: { L: 52.3, a: 41.2, b: 18.7 }, batches: measured },
  Loner: { lab: brick, batches: ['99'] },
  'No Answer': { lab: brick, batches: measured, picture: 'no-answer.jpg' },
  'No Picture': { lab: brick, batches: measured, picture: 'missing.jpg' },
};

/** Five products with known Labs, made to come first in their library. */
export const testProducts = ({
  codePrefix = '',
  ...attributes
}: Pick<SampleAttributes, 'vendor' | 'brand' | 'category'> & {
  collection?: string;
  codePrefix?: string;
}): LibraryProduct[] =>
  testProductNames.map((name, index) => {
    const { picture, ...color } = sources[name];
    return sampleProduct(
      { name, code: `${codePrefix}000${index + 1}`, collection: 'Test Colours', ...attributes },
      [color],
      picture ? [{ kind: 'main', url: pictureUrl(picture) }] : [],
    );
  });

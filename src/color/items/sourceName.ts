import { ColorReading } from '../ColorReading';
import type { ColorWrapper } from '../ColorWrapper';

/** The name that a color brings along. The title of a fresh reading says only that it is a scan. */
export function sourceName({ product }: ColorWrapper): string | undefined {
  return product instanceof ColorReading ? undefined : product?.name?.();
}

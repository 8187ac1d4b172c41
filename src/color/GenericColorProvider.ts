import type { Lab } from '@/color-science/Lab';
import { BatchedLabColor } from './BatchedLabColor';
import type { ColorProvider } from './ColorProvider';
import { GenericColorSearchTerm } from './GenericColorSearchTerm';

/** Lets a bare Lab stand where a colour of a scan or product stands. No instrument has measured it. */
export const GenericColorProvider = (lab: Lab): ColorProvider => ({
  labColor: (illuminant = lab.illuminant, _observer, { batch, model } = {}) =>
    new BatchedLabColor({ lab: lab.toIlluminant(illuminant), batch: batch || 'unknown', model }),
  spectrum: () => null,
  toColorSearchTerm: () => GenericColorSearchTerm.fromRGB(lab.toRGB()),
  supported_batches: [],
});

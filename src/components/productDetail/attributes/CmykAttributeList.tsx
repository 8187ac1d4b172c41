import type { ColorProvider } from '@/color/ColorProvider';
import { DisplayableAttributesList } from './DisplayableAttributesList';
import { cmykRow, useCMYK } from './useCMYK';

const unknown = cmykRow(['---', '---', '---', '---']);

/** The inks of a color as a table of their own, which keeps its place until they are known. */
export const CmykAttributeList = ({ colorProvider }: { colorProvider?: ColorProvider | null }) => (
  <DisplayableAttributesList isLastTable attributes={[useCMYK(colorProvider) ?? unknown]} />
);

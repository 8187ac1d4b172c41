import { useEffect, useState } from 'react';
import { useColorMode } from '@/app/hooks/storeHooks';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { DeltaAttrHelper } from '@/components/compare/DeltaAttrHelper';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { DisplayableAttributesList } from '../attributes/DisplayableAttributesList';

type Table = [title: string, attributes: FilterDescriptor[]];

function tableIn(mode: string, helper: DeltaAttrHelper): Table | null {
  switch (mode) {
    case 'lab':
      return [helper.labDeltaTitle(), helper.labDeltaAttrs()];
    case 'lch':
      return [helper.lchDeltaTitle(), helper.lchDeltaAttrs()];
    case 'oklab':
      return [helper.oklabDeltaTitle(), helper.oklabDeltaAttrs()];
    case 'oklch':
      return [helper.oklchDeltaTitle(), helper.oklchDeltaAttrs()];
    case 'rgb':
      return [helper.rgbDeltaTitle(), helper.sRGBDeltaAttrs()];
    default:
      return null;
  }
}

/** Both colors and their difference in the user's notation. */
export function DeltaAttrTable({ deltaAttrHelper }: { deltaAttrHelper: DeltaAttrHelper }) {
  const mode = useColorMode();
  if (mode === 'cmyk') return <CmykTable key={deltaAttrHelper.inkKey} helper={deltaAttrHelper} />;
  const table = tableIn(mode, deltaAttrHelper);
  return (
    table && <DisplayableAttributesList header={<SectionHeader title={table[0]} />} attributes={table[1]} />
  );
}

/** Inks take a while to work out. */
function CmykTable({ helper }: { helper: DeltaAttrHelper }) {
  const [attributes, setAttributes] = useState<FilterDescriptor[]>();
  // Each drawing has a helper of its own; the key tells when the inks are others.
  const [firstHelper] = useState(helper);
  useEffect(() => {
    let isOpen = true;
    firstHelper.cmykDeltaAttrs().then(
      (answer) => isOpen && setAttributes(answer),
      () => {}, // Without a profile there are no inks.
    );
    return () => {
      isOpen = false;
    };
  }, [firstHelper]);
  return (
    <DisplayableAttributesList
      header={<SectionHeader title={helper.cmykDeltaTitle()} />}
      attributes={attributes}
    />
  );
}

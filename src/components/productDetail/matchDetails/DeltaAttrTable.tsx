import { type ReactElement, useEffect, useState } from 'react';
import { useColorMode } from '@/app/hooks/storeHooks';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { DeltaAttrHelper } from '@/components/compare/DeltaAttrHelper';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { DisplayableAttributesList } from '../attributes/DisplayableAttributesList';

/** Both colors and their difference in the user's notation. */
export function DeltaAttrTable({ deltaAttrHelper }: { deltaAttrHelper: DeltaAttrHelper }) {
  const mode = useColorMode();
  const header = <SectionHeader title={deltaAttrHelper.titleForColorDelta(mode) ?? ''} />;
  return mode === 'cmyk' ? (
    <CmykTable key={deltaAttrHelper.inkKey} helper={deltaAttrHelper} header={header} />
  ) : (
    <DisplayableAttributesList header={header} attributes={deltaAttrHelper.deltaAttrs(mode)} />
  );
}

/** Inks take a while to work out. */
function CmykTable({ helper, header }: { helper: DeltaAttrHelper; header: ReactElement }) {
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
  return <DisplayableAttributesList header={header} attributes={attributes} />;
}

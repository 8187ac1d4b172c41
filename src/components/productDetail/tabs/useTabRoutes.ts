/*
 * Works out which tabs the page of a color offers and which one is active. The settings and the
 * versions of both colors are joined into one string, the subject, and a chosen tab is stored
 * together with the subject it was chosen under. So no effect has to reset the choice: as soon as
 * the current subject differs from the stored one, the choice no longer counts.
 */
import { useState } from 'react';
import { useDeltaEType, useIlluminantAndObserver, useMetamerismEnabled } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useShouldShowCurves } from '@/app/hooks/useShouldShowCurves';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { ADBase } from '@/color/ADBase';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { type ProductDetailTab, tabRoutesOf } from './tabRoutesOf';

interface ShownColors {
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
}

const versionOf = (wrapper?: ColorWrapper | null) => [
  wrapper?.product?.uuid,
  wrapper?.selectedIndex,
  // A saved color is read anew after each sync, mostly unchanged.
  wrapper instanceof ADBase && wrapper.locallyUpdatedAt,
];

/** The tabs of a color. Another color, or the same one under other settings, begins with the first again. */
export function useTabRoutes({ standardWrapper, sampleWrapper }: ShownColors) {
  const targetBatch = useTargetBatch();
  const shouldShowCurves = useShouldShowCurves();
  const { hasInspirations, isAuthed } = useCurrentUser();
  const [illuminant, observer] = useIlluminantAndObserver();
  const subject = [
    ...versionOf(standardWrapper),
    ...versionOf(sampleWrapper),
    targetBatch,
    shouldShowCurves,
    illuminant,
    observer,
    useDeltaEType(),
    useMetamerismEnabled(),
  ].join();
  const [chosen, setChosen] = useState({ subject, key: '' });

  const routes = tabRoutesOf({
    standardWrapper,
    sampleWrapper,
    targetBatch,
    shouldShowCurves,
    hasInspirations,
    isAuthed,
  });
  // The lookup can fail under an unchanged subject too: hasInspirations and isAuthed shape the
  // routes but aren't part of the subject. A chosen tab that has dropped out gives way to the
  // first one.
  const chosenRoute = chosen.subject === subject && routes.find(({ key }) => key === chosen.key);
  return {
    routes,
    activeRoute: chosenRoute || routes.at(0),
    setActiveRoute: ({ key }: ProductDetailTab) => setChosen({ subject, key }),
  };
}

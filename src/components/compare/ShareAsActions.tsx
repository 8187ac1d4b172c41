/*
 * Offers the ways to share a comparison and makes its picture on demand. Choosing the image stores
 * the inspection in `shared`, which mounts the busy layer and the picture; `onShared` clears it
 * and unmounts both.
 */
import { type Ref, useState } from 'react';
import type { StoredComparison } from '@/app/state/slices/compare';
import { compareShareActions } from '@/export/shareActions/compareShareActions';
import { ShareActions, type ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { ShareCompareAsImage } from './picture/ShareCompareAsImage';

interface ShareAsActionsProps {
  inspection?: StoredComparison;
  ref?: Ref<ShareActionsHandle>;
}

/** The ways in which a comparison can be shared. */
export function ShareAsActions({ inspection, ref }: ShareAsActionsProps) {
  // Holds the comparison itself and not a flag, so that a change of `inspection` can be noticed.
  // Without an inspection it stays undefined and no picture is made.
  const [shared, setShared] = useState<StoredComparison>();
  // What was asked for one comparison doesn't hold for the next.
  if (shared && shared !== inspection) setShared(undefined);
  return (
    <>
      <ShareActions
        ref={ref}
        handleShareAsImage={() => setShared(inspection)}
        {...compareShareActions({ ...inspection, inspection })}
      />
      {shared && (
        <>
          <BusyLayer />
          <ShareCompareAsImage inspection={shared} onShared={() => setShared(undefined)} />
        </>
      )}
    </>
  );
}

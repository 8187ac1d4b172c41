import { type ReactNode, use, useState } from 'react';
import { Picture, type PictureProps } from '@/ui/Picture';
import { PicturePartsContext, useHoldPicture } from './pictureParts';

interface ArrivingPictureProps extends Omit<PictureProps, 'address' | 'onLoad' | 'onError'> {
  address?: string;
  /** Stands in its place when there is none or it doesn't come in time. */
  children?: ReactNode;
}

/** A picture from elsewhere on a shared picture, which waits for it. */
export function ArrivingPicture({ address, children, ...props }: ArrivingPictureProps) {
  const { isLate } = use(PicturePartsContext);
  const [state, setState] = useState<'loading' | 'loaded' | 'missing'>('loading');
  const isMissing = !address || state === 'missing' || (state === 'loading' && isLate);
  useHoldPicture(isMissing || state === 'loaded');
  return isMissing ? (
    children
  ) : (
    <Picture
      {...props}
      address={address}
      fadeDuration={0}
      onLoad={() => setState('loaded')}
      onError={() => setState('missing')}
    />
  );
}

import { createContext, use, useEffect } from 'react';

interface PictureParts {
  /** Gives a function that ends it. */
  hold(): () => void;
  /** The picture is taken now, whatever is missing. */
  isLate: boolean;
}

export const PicturePartsContext = createContext<PictureParts>({ hold: () => () => {}, isLate: false });

/** Keeps a shared picture from being taken before this part of it is drawn. */
export function useHoldPicture(isDrawn: boolean): void {
  const { hold } = use(PicturePartsContext);
  useEffect(() => (isDrawn ? undefined : hold()), [isDrawn, hold]);
}

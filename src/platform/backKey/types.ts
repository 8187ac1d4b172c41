/** Answers whether the press is taken. */
export type BackHandler = () => boolean;

/** What lies higher is asked first, then whoever came last. */
export type BackLayer = 'screen' | 'modal' | 'dialog';

export interface BackKey {
  /** Gives the function that ends the listening. */
  listen(handler: BackHandler, layer?: BackLayer): () => void;
}

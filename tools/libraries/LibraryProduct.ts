/** What a colour is made from. The shown colour follows from it, unless `hex` says otherwise. */
export type ColorSource =
  /** Reflectance from 400 to 700 nm in steps of 10. */
  | { curve: readonly number[]; hex?: string }
  /** Made into a curve that has this colour. */
  | { hex: string }
  /** Under D50 and 2°. There is no curve, so `batches` are measured under these conditions only. */
  | { lab: { L: number; a: number; b: number }; batches?: readonly string[]; hex?: string };

export type LibraryColor = ColorSource & {
  name?: string;
  /** Its part of the product, 1 when it is the only colour. */
  part?: number;
};

/** One product or inspiration of a product database. */
export interface LibraryProduct {
  /** Must stay the same when the library is made again. */
  uuid: string;
  /** In the order of display; "name" and "code" are also sort keys. */
  attributes: Readonly<Record<string, string>>;
  /** Filter key to value. */
  filters: Readonly<Record<string, string>>;
  colors: readonly LibraryColor[];
  /** Picture addresses by kind. */
  images?: readonly { kind: string; url: string }[];
  isInspiration?: boolean;
}

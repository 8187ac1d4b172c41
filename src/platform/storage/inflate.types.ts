/** Unpacks a raw deflate stream: takes packed chunks until there are none, hands out the unpacked ones. */
export type Inflate = (
  nextChunk: () => Uint8Array | undefined,
  write: (bytes: Uint8Array) => void,
) => Promise<void>;

import type { Inflate } from './inflate.types';

/** Promises alone never do: databases would wait until a whole library is unpacked. */
const letOthersRun = () => new Promise<void>((next) => setTimeout(next, 0));

/** The browser's own inflater is several times as fast as one in JavaScript. */
export const inflate: Inflate = async (nextChunk, write) => {
  const { readable, writable } = new DecompressionStream('deflate-raw');
  const packed = new ReadableStream<BufferSource>({
    async pull(controller) {
      await letOthersRun();
      const chunk = nextChunk();
      if (chunk) controller.enqueue(chunk as Uint8Array<ArrayBuffer>);
      else controller.close();
    },
  });
  const fed = packed.pipeTo(writable);
  // A damaged stream fails on both sides; the reader below reports it.
  fed.catch(() => {});
  const reader = readable.getReader();
  try {
    for (let part = await reader.read(); !part.done; part = await reader.read()) write(part.value);
  } catch (error) {
    // Who takes no more ends the unpacking too.
    await reader.cancel(error).catch(() => {});
    throw error;
  }
  await fed;
};

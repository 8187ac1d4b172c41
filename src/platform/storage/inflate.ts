import { Inflate as Inflater } from 'fflate';
import type { Inflate } from './inflate.types';

/** A phone needs less than a tenth of a second for it; a whole chunk would stop the screen for longer. */
const pieceLength = 1 << 16;

const letOthersRun = () => new Promise<void>((next) => setTimeout(next, 0));

export const inflate: Inflate = async (nextChunk, write) => {
  const inflater = new Inflater(write);
  let chunk = nextChunk();
  while (chunk) {
    const following = nextChunk();
    for (let at = 0; at < chunk.length; at += pieceLength) {
      const isLast = following === undefined && at + pieceLength >= chunk.length;
      inflater.push(chunk.subarray(at, at + pieceLength), isLast);
      await letOthersRun();
    }
    chunk = following;
  }
};

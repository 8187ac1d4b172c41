import { Inflate as Inflater } from 'fflate';
import type { Inflate } from './inflate.types';

const letOthersRun = () => new Promise<void>((next) => setTimeout(next, 0));

export const inflate: Inflate = async (nextChunk, write) => {
  const inflater = new Inflater(write);
  let chunk = nextChunk();
  while (chunk) {
    const following = nextChunk();
    inflater.push(chunk, following === undefined);
    chunk = following;
    await letOthersRun();
  }
};

/*
 * Keeps the handlers of the back key in memory and offers them a press until one answers true.
 */
import type { BackHandler, BackKey, BackLayer } from './types';

const order: BackLayer[] = ['screen', 'modal', 'dialog'];

let listening: { handler: BackHandler; layer: BackLayer }[] = [];

export const backHandlers = {
  listen: ((handler, layer = 'screen') => {
    // A new object for each call, so ending one listening spares another of the same handler.
    const entry = { handler, layer };
    listening = [...listening, entry];
    return () => {
      listening = listening.filter((other) => other !== entry);
    };
  }) satisfies BackKey['listen'],

  /** Whether somebody took the press. */
  press(): boolean {
    const newestFirst = [...listening].reverse();
    // The sort is stable, so the newest stays first within a layer: screen A, dialog B, screen C
    // are asked as B, C, A.
    const highestFirst = newestFirst.sort((a, b) => order.indexOf(b.layer) - order.indexOf(a.layer));
    return highestFirst.some(({ handler }) => handler());
  },
};

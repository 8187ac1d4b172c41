import { once } from '@/lib/once';
import type { Lab } from '../Lab';
import { mixBlack, mixOrvikColors, type OrvikColor } from './orvikColors';
import { tabulateNotations } from './tabulateNotations';

/** One colour of the Orvik notation, as the app's list of notations holds it. */
export interface OrvikColorNotation {
  orvik: OrvikColor;
}

export interface OrvikDatasetEntry extends OrvikColorNotation {
  /** As instruments of batch "95" measure it, under D50 and 2°. */
  lab: Lab;
  /** By batch; from 400 nm in steps of 10 nm. */
  curves: Record<'bx1-1' | 'bx1-2', readonly number[]>;
}

const colors = once(mixOrvikColors);

/** All notations with their display colours. */
export const orvikNotations = once((): OrvikColorNotation[] => colors().map(({ orvik }) => ({ orvik })));

/** All notations with what instruments measure on them. */
export const orvikDataset = once((): OrvikDatasetEntry[] =>
  colors().map(({ orvik, lab, spectrum: { curve } }) => ({
    orvik,
    lab,
    // "bx1-1" leaves out the gloss that "bx1-2" includes.
    curves: { 'bx1-1': curve.map((value) => Math.max(0.001, value - 0.02)), 'bx1-2': curve },
  })),
);

/** For finding a notation by its L, C and h. Black lets colours darker than all notations find their way too. */
export const orvikNotationTable = once(() => tabulateNotations([...colors(), mixBlack()]));

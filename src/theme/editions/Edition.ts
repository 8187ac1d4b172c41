import type { Theme } from '../Theme';

/** The parts of an edition's record that differ from edition to edition. */
export type Edition = Pick<Theme, 'colors' | 'images' | 'options'>;

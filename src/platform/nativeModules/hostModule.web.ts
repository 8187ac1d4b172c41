/** A browser brings no modules along. */
export const hostModule = <Module>(_name: string): Module | undefined => undefined;

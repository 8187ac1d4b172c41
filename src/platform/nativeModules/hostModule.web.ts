/** A browser brings no modules along. */
export const hostModule = <Module extends object>(_name: string): Module | undefined => undefined;

/** The partner's tills can't print others. */
export const isPrintable = (character: string): boolean => character >= ' ' && character <= 'z';

export const printableName = (name: string): string => name.split('').filter(isPrintable).join('');

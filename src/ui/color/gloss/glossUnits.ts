/** A gloss of 1 stands for 100 units. */
export const glossUnits = (gloss: number): string => `${Math.round(100 * gloss)} GU`;

const illuminants = ['A', 'B', 'C', 'D50', 'D65', 'F2', 'F7', 'F11'] as const;
export const observers = ['TWO_DEGREE', 'TEN_DEGREE'] as const;

export type Illuminant = (typeof illuminants)[number];
export type Observer = (typeof observers)[number];

export interface Conditions {
  illuminant: Illuminant;
  observer: Observer;
}

/** What every colour of a library is known under. */
export const standardConditions: Conditions = { illuminant: 'D50', observer: 'TWO_DEGREE' };

/** Everything a curve is evaluated under, in the order in which instruments list their Labs. */
export const allConditions: readonly Conditions[] = (
  ['D50', 'D65', 'C', 'B', 'A', 'F2', 'F7', 'F11'] as const
).flatMap((illuminant) => observers.map((observer) => ({ illuminant, observer })));

const observersByText = new Map<string, Observer>([
  ...['two_degree', '2°', '2deg', '2'].map((text) => [text, 'TWO_DEGREE'] as const),
  ...['ten_degree', '10°', '10deg', '10'].map((text) => [text, 'TEN_DEGREE'] as const),
]);

/** Instruments, services and settings each write the observer in their own way. */
export const parseObserver = (text: unknown): Observer | undefined =>
  observersByText.get(String(text).toLowerCase());

export const parseIlluminant = (text: unknown): Illuminant | undefined =>
  illuminants.find((illuminant) => illuminant === String(text).toUpperCase());

/** "2°" or "10°"; empty for anything that is no observer. */
export function observerText(observer: unknown): string {
  const known = parseObserver(observer);
  if (!known) return '';
  return known === 'TWO_DEGREE' ? '2°' : '10°';
}

/** The standard that defines the observer. */
export const observerName = (observer: Observer): string =>
  observer === 'TWO_DEGREE' ? 'CIE 1931 2˚' : 'CIE 1964 10˚';

/*
 * Answers which edition the app runs, from the name that the host gives. The checks built by `is`
 * and the summary in `getThemeIdentity` go through `getThemeId`, which keeps the name once it has
 * one. So the host must know its edition before the first of these calls.
 */
import { host } from '@/platform/host';

export type ThemeId =
  | 'quillet'
  | 'quilletColor'
  | 'colorZephor'
  | 'pelmont'
  | 'kestrin'
  | 'kelvor'
  | 'norvette'
  | 'brenlo'
  | 'daxmoor'
  | 'mirvo'
  | 'falcrest'
  | 'ombrel'
  | 'horvane'
  | 'quenby';

let cachedId: string | undefined;

/** The edition that the host runs; it may have no record of that name. */
export function getThemeId(): string | undefined {
  // An empty or missing name isn't kept, so the next call asks the host again. Once there is a
  // name, later changes of the host go unseen.
  cachedId ||= host.edition;
  return cachedId;
}

/**
 * The returned function compares when it is called, not when it is made, so importing this module
 * doesn't read the host yet.
 */
const is =
  (...ids: (ThemeId | 'orvik')[]) =>
  (): boolean =>
    ids.some((id) => id === getThemeId());

/** The maker's own editions. */
export const isQuillet = is('quillet', 'colorZephor', 'quilletColor');
/** The maker's edition for its Brantix instruments. */
export const isBrantix = is('quillet');
export const isColorZephor = is('colorZephor');
export const isQuilletColor = is('quilletColor');
export const isPelmont = is('pelmont');
export const isMirvo = is('mirvo');
export const isDaxmoor = is('daxmoor');
export const isOmbrel = is('ombrel');
export const isFalcrest = is('falcrest');
export const isNorvette = is('norvette');
export const isOrvik = is('orvik');
export const isKelvor = is('kelvor');
export const isBrenlo = is('brenlo');
export const isKestrin = is('kestrin');
export const isQuenby = is('quenby');
export const isHorvane = is('horvane');

export const getThemeIdentity = () => ({
  themeId: getThemeId(),
  isMirvo: isMirvo(),
  isColorZephor: isColorZephor(),
  isBrantix: isBrantix(),
  isQuilletColor: isQuilletColor(),
  isQuillet: isQuillet(),
  isOmbrel: isOmbrel(),
  isPelmont: isPelmont(),
  isFalcrest: isFalcrest(),
  isNorvette: isNorvette(),
  isOrvik: isOrvik(),
  isKelvor: isKelvor(),
  isBrenlo: isBrenlo(),
  isKestrin: isKestrin(),
  isQuenby: isQuenby(),
  isHorvane: isHorvane(),
});

export type ThemeIdentity = ReturnType<typeof getThemeIdentity>;

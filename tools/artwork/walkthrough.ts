/*
 * Composes the walkthrough pictures and the match pictures, and collects them under their names. A
 * scene function such as match() takes its screen from screens.ts, and page() sets it between a
 * background and whatever stands in front. The exported record then pairs scenes with looks and
 * instruments. All pictures are built while the module loads, so the constants and arrow functions
 * have to stand above their first use.
 */
import * as backdrops from './backdrops';
import type { Drawing, Drawings } from './Drawing';
import { drawInstrument } from './drawInstrument';
import { heightOf, type Instrument, widthOf } from './Instrument';
import { instruments } from './instruments';
import { type Look, looks } from './Look';
import { at, ellipse } from './light';
import { colorCard } from './paint';
import { figure, plate, tinted, words } from './phone';
import * as screens from './screens';

/**
 * A phone at the default place of 85 has its middle at 195, half of this width. Its body reaches 9
 * beyond the screen, from 18 to 492 in height.
 */
export const frame = { width: 390, height: 528 };

/**
 * Markup in the coordinates of the frame. The phone covers what is behind it and is covered by
 * what is beside it.
 */
interface Scene {
  behind?: string;
  beside?: string;
  phoneX?: number;
}

/** A phone between what lies behind it and what the page is about. */
export const page = (
  look: Look,
  screen: string,
  { behind = '', beside = '', phoneX = 85 }: Scene = {},
): Drawing => ({
  ...frame,
  svg: backdrops.halo(look) + behind + at(phoneX, 27, screen) + beside,
  pixelsPerUnit: 2.4,
});

/**
 * The smaller ratio keeps the proportions and lets the instrument fill the box in one direction.
 * One of 200 by 200 in a box of 106 by 150 gets min(0.53, 0.75) = 0.53.
 */
const scaleToFit = (instrument: Instrument, width: number, height: number) =>
  Math.min(width / widthOf(instrument), height / heightOf(instrument));

/** The instrument fitted into a box of the given size that stands on `foot`. */
export function standing(
  instrument: Instrument,
  x: number,
  foot: number,
  width: number,
  height: number,
): string {
  const scale = scaleToFit(instrument, width, height);
  // The top is the foot less the scaled height, so instruments of different heights stand on the
  // same line.
  return at(x, foot - heightOf(instrument) * scale, drawInstrument(instrument), scale);
}

/** The instrument as it stands on the color that it measures. */
export function scanning(
  instrument: Instrument,
  x: number,
  foot: number,
  width: number,
  height: number,
): string {
  // Has to be the scale that standing() finds for the same box, or the sample wouldn't match the
  // instrument's width.
  const scale = scaleToFit(instrument, width, height);
  // Half the drawn width and 16 more: an instrument 106 wide gets a radius of 69.
  const sample = (widthOf(instrument) * scale) / 2 + 16;
  // The sample comes first so that the instrument covers its middle. The second ellipse shades the
  // first.
  return `${ellipse(x, foot + 4, sample, sample * 0.34, `fill="${screens.scanned}"`)}${ellipse(x, foot + 4, sample, sample * 0.34, 'fill="url(#top)" opacity=".5"')}
  ${standing(instrument, x, foot, width, height)}`;
}

/**
 * x and y are the middle. The icon takes 0.52 of the size and starts 0.26 before the middle, which
 * centers it.
 */
export const badge = (x: number, y: number, icon: string, { accent, onAccent }: Look, size = 62) =>
  `<circle cx="${x}" cy="${y + 4}" r="${size / 2}" fill="#000" fill-opacity=".35" filter="url(#soft)"/>
  <circle cx="${x}" cy="${y}" r="${size / 2}" fill="${accent}"/><circle cx="${x}" cy="${y}" r="${size / 2}" fill="url(#top)" opacity=".35"/>
  ${at(x - size * 0.26, y - size * 0.26, tinted(icon, onAccent, size * 0.52))}`;

const floating = (x: number, y: number, width: number, height: number, fill: string) =>
  `<rect x="${x}" y="${y + 5}" width="${width}" height="${height}" rx="12" fill="#000" fill-opacity=".35" filter="url(#soft)"/>${plate(x, y, width, height, fill, 12)}`;

/**
 * The phone moves left to make room: its body ends at 261, while the instrument's box spans 259 to
 * 365.
 */
const match = (look: Look, instrument: Instrument) =>
  page(look, screens.matchScreen(look), {
    behind: backdrops.fanDeck(),
    beside: scanning(instrument, 312, 462, 106, 150),
    phoneX: 32,
  });
const filter = (look: Look) =>
  page(look, screens.filterScreen(look), {
    behind: backdrops.filteredSamples,
    beside: badge(318, 62, 'onboarding/filters', look, 76),
  });
const compare = (look: Look, hasCurves: boolean) =>
  page(look, screens.compareScreen(look, hasCurves), { behind: backdrops.twoColors });
/**
 * The cards repeat colors of the saved screen. The badge comes last and so lies over them.
 */
const saved = (look: Look) =>
  page(look, screens.savedScreen(look), {
    beside:
      at(296, 212, colorCard('#3f7d7a'), 1, 9) +
      at(18, 120, colorCard('#8a6f9e'), 0.8, -12) +
      at(16, 300, colorCard('#e0a458'), 1, -9) +
      at(306, 352, colorCard('#c8654a'), 0.8, -7) +
      badge(318, 62, 'icons/export', look, 76),
  });
const settings = (look: Look) =>
  page(look, screens.settingsScreen(look), {
    behind: backdrops.hueRing,
    beside: badge(318, 446, 'icons/settings', look, 84),
  });

/**
 * The order gives the pages their numbers, starting at 01. The zero is part of the text, so two
 * digits hold for up to nine pages.
 */
const kelvorPages = [
  match(looks.kelvor, instruments.colorZephor3),
  filter(looks.kelvor),
  compare(looks.kelvor, false),
  saved(looks.kelvor),
  settings(looks.kelvor),
].map((drawing, index) => [`kelvor/walkthrough/kelvor_walkthrough-0${index + 1}`, drawing]);

/**
 * In a box 190 wide the sample's radius is at most 111, so it stays within the 260 of the picture.
 */
const scanPicture = (instrument: Instrument): Drawing => ({
  width: 260,
  height: 300,
  svg: scanning(instrument, 130, 240, 190, 210),
  pixelsPerUnit: 2,
});

/** The instrument beside the matches of its scan, wider than high. */
const matchCards = (look: Look, instrument: Instrument): Drawing => ({
  width: 420,
  height: 260,
  svg: `${plate(0, 0, 420, 260, look.header, 18)}${scanning(instrument, 104, 204, 140, 150)}
    ${screens.matches
      .slice(0, 3)
      .map(({ color, deltaE }, row) => {
        const y = 34 + row * 68;
        return `${floating(204, y, 192, 56, look.card)}${plate(212, y + 8, 40, 40, color, 8)}${words(264, y + 19, 62 - row * 8, look.text)}${words(264, y + 33, 40, look.subtle, 5)}
          ${figure(386, y + 34, deltaE, row ? look.subtle : look.accent, 15, 'end')}`;
      })
      .join('')}`,
  pixelsPerUnit: 2.4,
});

const { dark, colorZephor, pelmont, daxmoor } = looks;

/**
 * The name alone decides where a scene belongs, and the order differs between looks: comparing is
 * step3 in the dark look but cz2 for colorZephor. A name that is given twice would keep the later
 * picture, also among the pages spread in from kelvorPages.
 */
export const walkthrough: Drawings = {
  'onboarding/step1': match(dark, instruments.brantix3),
  'onboarding/step2': filter(dark),
  'onboarding/step3': compare(dark, true),
  'onboarding/curveless-compare': compare(dark, false),
  'onboarding/step4': saved(dark),
  'onboarding/step5': settings(dark),
  'onboarding/zephor-scan': scanPicture(instruments.colorZephor3),
  'onboarding/brantix-scan': scanPicture(instruments.brantix3),

  'onboarding/colorzephor/cz1': match(colorZephor, instruments.colorZephor3),
  'onboarding/colorzephor/cz2': compare(colorZephor, true),
  'onboarding/colorzephor/cz3': filter(colorZephor),
  'onboarding/colorzephor/cz4': saved(colorZephor),
  'onboarding/colorzephor/cz5': settings(colorZephor),

  'onboarding/vandrel/TV_walkthrough-01': match(pelmont, instruments.tolvane),
  'onboarding/vandrel/TV_walkthrough-02': compare(pelmont, false),
  'onboarding/vandrel/TV_walkthrough-03': saved(pelmont),
  'onboarding/vandrel/TV_walkthrough-04': settings(pelmont),

  'onboarding/daxmoor/01_daxmoor': match(daxmoor, instruments.brantix1),
  'onboarding/daxmoor/02_scan_history': page(daxmoor, screens.historyScreen(daxmoor), {
    behind: backdrops.trail,
    beside: badge(318, 62, 'icons/scanhistory', daxmoor, 76),
  }),
  'onboarding/daxmoor/03_daxmoor_side_menu': page(daxmoor, screens.sideMenuScreen(daxmoor), {
    beside: badge(318, 62, 'icons/sync', daxmoor, 76) + standing(instruments.brantix1, 318, 456, 106, 150),
  }),
  ...Object.fromEntries(kelvorPages),

  'match/cz_only': matchCards(colorZephor, instruments.colorZephor),
  'match/color_zephor_default': matchCards(colorZephor, instruments.colorZephor3),
  'match/vandrel_match_scan': matchCards(pelmont, instruments.vandrelMatch),
  'match/vandrel_match_screen_default': page(pelmont, screens.matchScreen(pelmont)),
};

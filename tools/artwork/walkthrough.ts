import type { Drawing, Drawings } from './Drawing';
import { drawInstrument } from './drawInstrument';
import { heightOf, type Instrument, widthOf } from './Instrument';
import { instruments } from './instruments';
import { type Look, looks } from './Look';
import { at, ellipse } from './light';
import { colorCard } from './paint';
import { figure, plate, tinted, words } from './phone';
import * as screens from './screens';

const frame = { width: 390, height: 510 };

/** A phone on a soft ground of the edition's color, with what the page is about beside it. */
const page = (look: Look, screen: string, beside: string): Drawing => ({
  ...frame,
  svg: `<circle cx="195" cy="255" r="190" fill="${look.accent}" fill-opacity=".16"/>
    <circle cx="195" cy="255" r="140" fill="${look.accent}" fill-opacity=".12"/>
    ${at(86, 27, screen)}${beside}`,
  pixelsPerUnit: 2.4,
});

/** The instrument on the color that it measures, fitted into a box of the given size. */
function scanning(instrument: Instrument, x: number, foot: number, width: number, height: number): string {
  const scale = Math.min(width / widthOf(instrument), height / heightOf(instrument));
  const sample = (widthOf(instrument) * scale) / 2 + 16;
  return `${ellipse(x, foot + 4, sample, sample * 0.34, `fill="${screens.scanned}"`)}${ellipse(x, foot + 4, sample, sample * 0.34, 'fill="url(#top)" opacity=".5"')}
  ${at(x, foot - heightOf(instrument) * scale, drawInstrument(instrument), scale)}`;
}

const badge = (x: number, y: number, icon: string, { accent, onAccent }: Look, size = 62) =>
  `<circle cx="${x}" cy="${y + 4}" r="${size / 2}" fill="#000" fill-opacity=".35" filter="url(#soft)"/>
  <circle cx="${x}" cy="${y}" r="${size / 2}" fill="${accent}"/><circle cx="${x}" cy="${y}" r="${size / 2}" fill="url(#top)" opacity=".35"/>
  ${at(x - size * 0.26, y - size * 0.26, tinted(icon, onAccent, size * 0.52))}`;

const floating = (x: number, y: number, width: number, height: number, fill: string) =>
  `<rect x="${x}" y="${y + 5}" width="${width}" height="${height}" rx="12" fill="#000" fill-opacity=".35" filter="url(#soft)"/>${plate(x, y, width, height, fill, 12)}`;

const match = (look: Look, instrument: Instrument) =>
  page(look, screens.matchScreen(look), scanning(instrument, 316, 462, 110, 150));
const filter = (look: Look) =>
  page(look, screens.filterScreen(look), badge(322, 60, 'onboarding/filters', look, 76));
const compare = (look: Look, hasCurves: boolean) =>
  page(look, screens.compareScreen(look, hasCurves), badge(74, 462, 'compare_icon', look, 76));
const saved = (look: Look) =>
  page(
    look,
    screens.savedScreen(look),
    at(296, 232, colorCard('#3f7d7a'), 1, 9) +
      at(20, 296, colorCard('#e0a458'), 1, -9) +
      badge(322, 60, 'icons/export', look, 76),
  );
const settings = (look: Look) =>
  page(look, screens.settingsScreen(look), badge(322, 456, 'icons/settings', look, 84));

/** Numbers on the pictures of pages that have no text. */
const numbered = (drawing: Drawing, step: number, { accent, onAccent }: Look): Drawing => ({
  ...drawing,
  svg: `${drawing.svg}<circle cx="62" cy="62" r="28" fill="${accent}"/>${figure(62, 73, String(step), onAccent, 30, 'middle')}`,
});

const kelvorPages = [
  match(looks.kelvor, instruments.colorZephor3),
  filter(looks.kelvor),
  compare(looks.kelvor, false),
  saved(looks.kelvor),
  settings(looks.kelvor),
].map((drawing, index) => [
  `kelvor/walkthrough/kelvor_walkthrough-0${index + 1}`,
  numbered(drawing, index + 1, looks.kelvor),
]);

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
    ${['#ca684c', '#c25e45', '#d0745a']
      .map((color, row) => {
        const y = 34 + row * 68;
        return `${floating(204, y, 192, 56, look.card)}${plate(212, y + 8, 40, 40, color, 8)}${words(264, y + 19, 62 - row * 8, look.text)}${words(264, y + 33, 40, look.subtle, 5)}
          ${figure(386, y + 34, ['0.3', '0.9', '1.6'][row], row ? look.subtle : look.accent, 15, 'end')}`;
      })
      .join('')}`,
  pixelsPerUnit: 2.4,
});

const { dark, colorZephor, pelmont, daxmoor } = looks;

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
  'onboarding/daxmoor/02_scan_history': page(
    daxmoor,
    screens.historyScreen(daxmoor),
    badge(322, 60, 'icons/scanhistory', daxmoor, 76),
  ),
  'onboarding/daxmoor/03_daxmoor_side_menu': page(
    daxmoor,
    screens.sideMenuScreen(daxmoor),
    badge(322, 456, 'icons/settings', daxmoor, 76),
  ),
  ...Object.fromEntries(kelvorPages),

  'match/cz_only': matchCards(colorZephor, instruments.colorZephor),
  'match/color_zephor_default': matchCards(colorZephor, instruments.colorZephor3),
  'match/vandrel_match_scan': matchCards(pelmont, instruments.vandrelMatch),
  'match/vandrel_match_screen_default': page(pelmont, screens.matchScreen(pelmont), ''),
};

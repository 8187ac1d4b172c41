/*
 * Composes five onboarding pictures from parts that other artwork modules supply. Four are free
 * scenes: a string of SVG is put together when the module loads, then laid over a halo backdrop.
 * The fifth puts a phone screen on a page, with a cloud, a badge and an instrument beside it. SVG
 * has no depth other than order, so in each string what comes later covers what came before. The
 * keys of the exported record become file names in main.ts.
 */
import * as backdrops from './backdrops';
import type { Drawing, Drawings } from './Drawing';
import { instruments } from './instruments';
import { looks } from './Look';
import { at, ellipse } from './light';
import { colorCard, fan } from './paint';
import { figure, phone, plate, screenSize, tinted, words } from './phone';
import { collection, scanned } from './screens';
import { badge, frame, page, scanning, standing } from './walkthrough';

const look = looks.dark;

/**
 * The spread comes first so that the two keys after it win over whatever `frame` holds. The
 * backdrop leads the string because it has to lie beneath the rest.
 */
const scene = (svg: string): Drawing => ({
  ...frame,
  svg: backdrops.halo(look) + svg,
  pixelsPerUnit: 2.4,
});

/** Its lower edge lies at the origin. */
const cloud = (fill: string) =>
  `<path d="M-104 0a50 50 0 0 1-6-99a74 74 0 0 1 140-26a56 56 0 0 1 82 50A38 38 0 0 1 106 0z" fill="${fill}"/>`;

/**
 * The same outline is laid down three times: black and 8 units lower as a shadow, then in plain
 * color, then with the gradient for form. `replace` with a string changes only the first match,
 * which is the outer group that `at` writes, so opacity and blur fall on the shadow alone. The
 * dashes are 1 long with round caps 5 wide, so they show as dots 14 units apart.
 */
const cloudOverCards = `${at(195, 250, cloud('#000'), 1.2).replace('<g ', '<g opacity=".4" filter="url(#soft)" ')}
  ${at(195, 242, cloud('#e9eef3'), 1.2)}${at(195, 242, cloud('url(#top)'), 1.2)}
  ${at(118, 214, fan(0, 0, 0), 0.9)}${at(262, 214, fan(0, 0, 5), 0.9)}
  <path d="M150 272v62M195 272v84M240 272v62" stroke="${look.accent}" stroke-width="5" stroke-linecap="round" stroke-dasharray="1 13"/>
  ${at(86, 350, colorCard(collection[0]), 1, -8)}${at(159, 372, colorCard(collection[4]), 1)}${at(234, 340, colorCard(collection[1]), 1, 8)}`;

/**
 * Painted from back to front: the ground and its sheen, the two outer instruments, then the one in
 * the middle, which may overlap both. The badge comes last and stays uncovered.
 */
const masterInstruments = `${ellipse(195, 372, 186, 62, 'fill="#343a41"')}${ellipse(195, 372, 186, 62, 'fill="url(#top)" opacity=".3"')}
  ${standing(instruments.colorZephor2, 78, 326, 92, 190)}${standing(instruments.brantix2, 308, 332, 116, 170)}
  ${standing(instruments.brantix1, 192, 404, 170, 170)}
  ${badge(278, 128, 'icons/check', look, 74)}`;

/** Shows the two minutes that an instrument needs to cool down. */
const clock = `<circle r="43" fill="#000" fill-opacity=".35" filter="url(#soft)" cy="5"/><circle r="42" fill="#f7f7f3"/><circle r="42" fill="url(#top)" opacity=".5"/>
  <path d="M0 0V-42A42 42 0 0 1 32 -27z" fill="${look.accent}"/><circle r="34" fill="none" stroke="#6b747e" stroke-width="4" stroke-dasharray="2 15.8"/>
  <path d="M0 0V-26M0 0l20-17" stroke="#24282d" stroke-width="5" stroke-linecap="round"/>`;

/**
 * The slab is a shadow, its two visible sides and its top face. Within the group the top face runs
 * from y = -70 to 54, so its middle is at -8, which is 400 - 8 = 392 in the picture. That is the y
 * given to `standing`; move the slab and the instrument has to move with it.
 */
const calibration = `${at(195, 400, `<path d="M-150 0L0-62L150 0L0 62z" fill="#000" opacity=".4" filter="url(#soft)"/><path d="M-150-8L0 54L150-8V8L0 70L-150 8z" fill="#aeb6be"/><path d="M-150-8L0-70L150-8L0 54z" fill="#f7f7f3"/>`)}
  ${standing(instruments.brantix1, 195, 392, 190, 230)}${at(302, 132, clock)}${at(66, 96, colorCard(scanned), 1, -9)}`;

/**
 * Four cards stand at x = 56, 130, 204 and 278. At scale 0.8 a card is 57.6 wide and 73.6 high, so
 * it ends 4.4 above `y`. The index doesn't wrap as it does in `fan`: the two shelves below take
 * colors 0 to 7, and `collection` has to hold that many.
 */
const shelf = (y: number, first: number) =>
  `${plate(38, y, 314, 10, '#58616b', 3)}${[0, 1, 2, 3].map((card) => at(56 + card * 74, y - 78, colorCard(collection[first + card]), 0.8)).join('')}`;

/**
 * Drawn around its own origin, so that `at` can place it. The column rises from the bulb to y =
 * -22, level with the lowest of the three marks, and takes the color of the card in the
 * calibration scene.
 */
const thermometer = `<rect x="-15" y="-80" width="30" height="112" rx="15" fill="#f7f7f3"/><circle cy="36" r="25" fill="#f7f7f3"/><circle cy="36" r="16" fill="${scanned}"/>
  <path d="M0 36V-22" stroke="${scanned}" stroke-width="10" stroke-linecap="round"/><path d="M15-58h-7M15-40h-7M15-22h-7" stroke="#6b747e" stroke-width="3"/>`;

/**
 * The cable ends at 340, 300, inside the socket plate that spans 322 to 358 and 272 to 308. It is
 * painted before that plate, which therefore hides its end.
 */
const colorLab = `${shelf(122, 0)}${shelf(236, 4)}
  ${plate(20, 420, 350, 16, '#7d8894', 5)}${plate(46, 436, 16, 74, '#58616b', 0)}${plate(328, 436, 16, 74, '#58616b', 0)}
  <path d="M206 404c44 6 52-10 82-6s20 18 52 14V300" fill="none" stroke="#0b0d10" stroke-width="6"/>${plate(322, 272, 36, 36, '#f7f7f3', 8)}<circle cx="334" cy="290" r="3" fill="#24282d"/><circle cx="346" cy="290" r="3" fill="#24282d"/>
  ${scanning(instruments.brantix1, 160, 398, 124, 120)}${at(58, 350, thermometer)}`;

/**
 * Rows are 48 high and 56 apart, so the sixth starts at 116 + 5 * 56 = 396 and ends at 444. The
 * first three count as done and get a filled sample and a check; the others get a dashed outline
 * and a dash. The outline is inset by 1 because its stroke of 2 reaches outward by half, which
 * gives it the same 34 units as the filled sample.
 */
const products = phone(
  look,
  `${plate(12, 78, 76, 26, look.accent, 13)}${words(24, 88, 52, look.onAccent)}${plate(94, 78, 62, 26, look.card, 13)}${words(106, 88, 38, look.subtle)}${plate(162, 78, 70, 26, look.card, 13)}
  ${[0, 1, 2, 3, 4, 5]
    .map((row) => {
      const y = 116 + row * 56;
      const isDone = row < 3;
      const preview = isDone
        ? plate(18, y + 7, 34, 34, collection[row], 6)
        : `<rect x="19" y="${y + 8}" width="32" height="32" rx="6" fill="none" stroke="${look.subtle}" stroke-width="2" stroke-dasharray="4 4"/>`;
      return `${plate(10, y, screenSize.width - 20, 48, look.card)}${preview}${words(62, y + 15, 84 - (row % 3) * 12, look.text)}${words(62, y + 28, 50, look.subtle, 5)}
        ${isDone ? at(screenSize.width - 38, y + 15, tinted('icons/check', look.accent, 18)) : figure(screenSize.width - 22, y + 29, '–', look.subtle, 13, 'end')}`;
    })
    .join('')}`,
);

/** What the library manager tells new users: its cloud, instruments, their calibration, a good room, the way to work. */
export const libraryManager: Drawings = {
  'quilletCloud/onboarding_01': scene(cloudOverCards),
  'quilletCloud/onboarding_02': scene(masterInstruments),
  'quilletCloud/onboarding_03': scene(calibration),
  'quilletCloud/onboarding_04': scene(colorLab),
  'quilletCloud/onboarding_05': page(look, products, {
    beside: `${at(312, 112, cloud('#e9eef3'), 0.5)}${badge(312, 88, 'icons/sync', look, 48)}${scanning(instruments.brantix1, 318, 452, 112, 130)}`,
    phoneX: 40,
  }),
};

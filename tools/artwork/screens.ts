/*
 * Composes the screens of the app from plates, bars and icons at fixed places, with sample values
 * instead of real data. Each screen function builds its content as one string and hands it to
 * phone(), together with the tab to highlight. Screens that pass no tab get a back arrow and the
 * full height, the others have to end above the tab bar, which starts at 406.
 */
import type { Look } from './Look';
import { at } from './light';
import { figure, phone, plate, screenSize, tinted, words } from './phone';

/**
 * Also the color under the instrument in scanning(), so that phone and instrument show the same
 * scan.
 */
export const scanned = '#c8654a';
/**
 * The differences on the compare screen are fixed texts, so they don't follow a change of this
 * color or of the scanned one.
 */
export const compared = '#dd9a55';
/** Closest first, with their CIEDE2000 difference from the scanned color. */
export const matches = [
  { color: '#c9664b', deltaE: '0.4' },
  { color: '#c6634b', deltaE: '1.1' },
  { color: '#c96049', deltaE: '1.8' },
  { color: '#cf6c4c', deltaE: '2.7' },
  { color: '#d07050', deltaE: '3.7' },
];
export const collection = [
  '#c8654a',
  '#e0a458',
  '#f0d9a8',
  '#7fa58a',
  '#3f7d7a',
  '#2c4a63',
  '#8a6f9e',
  '#d9a3a0',
  '#b8bcc2',
  '#5b6470',
  '#e7e2d8',
  '#94433a',
];

const { width, height } = screenSize;

/**
 * The row is also the index into the matches, so it has to stay below their number. It varies the
 * bars too: the upper one shrinks from 74 to 46 over five rows.
 */
const matchRow = (look: Look, row: number, y: number) => {
  const { color, deltaE } = matches[row];
  const isBest = row === 0;
  // The outline lies 1 inside the card and is 2 thick, so its outer edge meets the card's edge.
  return `${plate(10, y, width - 20, 48, look.card)}
    ${isBest ? `<rect x="11" y="${y + 1}" width="${width - 22}" height="46" rx="7" fill="none" stroke="${look.accent}" stroke-width="2"/>` : ''}
    ${plate(17, y + 7, 34, 34, color, 6)}
    ${words(61, y + 15, 74 - row * 7, look.text)}${words(61, y + 28, 46 + row * 5, look.subtle, 5)}
    ${figure(width - 20, y + 29, `ΔE ${deltaE}`, isBest ? look.accent : look.subtle, 13, 'end')}`;
};

/** The scanned color above its matches, the closest first. */
export const matchScreen = (look: Look) =>
  phone(
    look,
    `${plate(0, 66, width, 124, scanned, 0)}
    <g transform="translate(${width / 2 - 21} 106)" opacity=".9">${tinted('colormatch_icon', '#fff', 42)}</g>
    ${matches
      .slice(0, look.tabs.length > 0 ? 4 : 5)
      .map((_, row) => matchRow(look, row, 200 + row * 53))
      .join('')}`,
    'match',
  );

/** Brands and properties to choose from, some of them chosen. */
export function filterScreen(look: Look): string {
  const chips = [58, 74, 44, 66, 52, 60];
  let x = 12;
  let y = 82;
  // The callback moves x and y along, so the chips have to be laid out in order. The first three
  // end at 204, the fourth would reach 278 and starts the second row.
  const chipRow = chips.map((chipWidth, chip) => {
    // Tested before the chip is drawn, against the right edge of the cards at 210. A new row lies
    // 36 lower: 28 for the chip and a gap of 8.
    if (x + chipWidth > width - 10) {
      x = 12;
      y += 36;
    }
    const isChosen = chip % 3 !== 1;
    const shape = `${plate(x, y, chipWidth, 28, isChosen ? look.accent : look.card, 14)}${words(x + 12, y + 11, chipWidth - 24, isChosen ? look.onAccent : look.subtle)}`;
    x += chipWidth + 8;
    return shape;
  });
  const rows = [96, 70, 84, 60].map((length, row) => {
    const top = 172 + row * 42;
    const isChosen = row === 0 || row === 2;
    return `${plate(10, top, width - 20, 36, look.card)}${plate(20, top + 9, 18, 18, isChosen ? look.accent : look.ground, 5)}
      ${isChosen ? at(22, top + 11, tinted('icons/check', look.onAccent, 14)) : ''}
      ${words(50, top + 15, length, look.text)}`;
  });
  // Icon and bar together reach from 72 to 148, which centers them on the screen's middle at 110.
  const button = `${plate(10, 346, width - 20, 40, look.accent, 20)}${at(72, 356, tinted('onboarding/filters', look.onAccent, 20))}${words(102, 363, 46, look.onAccent)}`;
  return phone(look, chipRow.join('') + rows.join('') + button, 'match');
}

const curve = (color: string, points: string) =>
  `<path d="${points}" fill="none" stroke="${color}" stroke-width="3" stroke-linecap="round"/>`;

const curveChart = (look: Look) =>
  `${plate(10, 222, width - 20, 96, look.card)}
  <path d="M24 246h172M24 268h172M24 290h172" stroke="${look.subtle}" stroke-opacity=".35"/>
  ${curve(scanned, 'M24 300c40-2 60-4 88-14s34-40 84-44')}
  ${curve(compared, 'M24 302c36-4 62-10 86-24s40-32 86-32')}`;

/**
 * Label, shown value and length of the bar, whose sign gives the direction. Lengths are about 1.9
 * times the value, except for ΔC*, which gets 4 where that would give about 1.
 */
const differences: [string, string, number][] = [
  ['ΔL*', '+14.7', 28],
  ['Δa*', '−19.0', -36],
  ['Δb*', '+12.4', 24],
  ['ΔC*', '−0.7', -4],
  ['ΔH*', '+22.7', 43],
];

/**
 * Takes the first rows, so the order above decides what remains beside the curves. Two rows from
 * 326 and five from 224 both end at 389, above the tab bar.
 */
const differenceRows = (look: Look, top: number, count: number) =>
  differences
    .slice(0, count)
    .map(([label, value, offset], row) => {
      const y = top + row * 34;
      // A rectangle can't have a negative width, so a negative offset moves the left edge instead:
      // -36 gives a bar from 70 to 106, +28 one from 106 to 134. Offsets from -44 to 48 stay on
      // the track.
      return `${plate(10, y, width - 20, 29, look.card)}${figure(20, y + 19, label, look.text)}
        ${words(62, y + 12, 92, look.ground)}${plate(106 + Math.min(0, offset), y + 10, Math.abs(offset), 10, look.accent, 4)}
        ${figure(width - 20, y + 19, value, look.text, 12, 'end')}`;
    })
    .join('');

/** Two colors side by side with their differences, and their spectral curves where the edition shows them. */
export const compareScreen = (look: Look, hasCurves: boolean) =>
  phone(
    look,
    `${plate(0, 66, width / 2, 146, scanned, 0)}${plate(width / 2, 66, width / 2, 146, compared, 0)}
    ${plate(width / 2 - 45, 122, 90, 34, look.card, 17)}${figure(width / 2, 144, 'ΔE 20.0', look.text, 16, 'middle')}
    ${hasCurves ? curveChart(look) : ''}
    ${differenceRows(look, hasCurves ? 326 : 224, hasCurves ? 2 : 5)}`,
    'compare',
  );

/** Folders of saved colors, one of them being shared. */
export const savedScreen = (look: Look) =>
  phone(
    look,
    collection
      .map((color, place) => {
        const x = 12 + (place % 3) * 67;
        // Twelve colors make four rows of three, the last of which ends at 392.
        const y = 78 + Math.floor(place / 3) * 80;
        // The path rounds the upper corners like the card and closes with a straight lower edge,
        // leaving 24 for the name.
        return `${plate(x, y, 62, 74, look.card)}<path d="M${x} ${y + 50}V${y + 8}a8 8 0 0 1 8-8h46a8 8 0 0 1 8 8v42z" fill="${color}"/>${words(x + 8, y + 59, 34, look.subtle, 5)}`;
      })
      .join(''),
    'saved',
  );

/**
 * The knob keeps a distance of 2 from the end of the switch in both positions.
 */
const toggle = (x: number, y: number, look: Look, isOn: boolean) =>
  `${plate(x, y, 32, 18, isOn ? look.accent : look.subtle, 9)}<circle cx="${x + (isOn ? 23 : 9)}" cy="${y + 9}" r="7" fill="#fff"/>`;

/** Color format, difference formula, illuminant, observer and two switches. */
export const settingsScreen = (look: Look) =>
  phone(
    look,
    ['L*a*b*', 'ΔE 00', 'D65', '10°', true, false]
      .map((value, row) => {
        const y = 80 + row * 52;
        // The type of the value picks the control: a string is shown as text, a boolean as a
        // switch.
        return `${plate(10, y, width - 20, 44, look.card)}${words(22, y + 19, 76 - (row % 3) * 14, look.text)}
          ${typeof value === 'string' ? figure(width - 24, y + 27, value, look.accent, 14, 'end') : toggle(width - 54, y + 13, look, value)}`;
      })
      .join(''),
  );

/** Earlier scans, newest first. */
export const historyScreen = (look: Look) =>
  phone(
    look,
    collection
      .slice(0, 7)
      .map((color, row) => {
        // The seventh row ends at 450, which fits only because this screen has no tab bar.
        const y = 78 + row * 54;
        return `${plate(10, y, width - 20, 48, look.card)}${plate(17, y + 7, 34, 34, color, 17)}
          ${words(61, y + 15, 82 - (row % 3) * 12, look.text)}${words(61, y + 28, 50, look.subtle, 5)}
          ${at(width - 38, y + 16, tinted('icons/scanhistory', look.subtle, 17))}`;
      })
      .join(''),
  );

/** The side menu over a dimmed screen, with the switches for syncing and for keeping the instrument awake. */
export function sideMenuScreen(look: Look): string {
  const entries = [
    'icons/manageaccount',
    'icons/scanhistory',
    'icons/compare',
    'icons/sync',
    'icons/connect',
    'icons/support',
  ];
  const menuWidth = 172;
  // plate() takes no opacity, so it is added to the finished markup. The replacement changes the
  // first match only, which is enough for a single element.
  return phone(
    look,
    `${plate(0, 0, width, height, '#000', 0).replace('/>', ' fill-opacity=".45"/>')}
    ${plate(0, 0, menuWidth, height, look.card, 0)}${plate(0, 0, menuWidth, 92, look.accent, 0)}
    <circle cx="34" cy="58" r="18" fill="${look.onAccent}" fill-opacity=".25"/>${at(24, 47, tinted('icons/manageaccount', look.onAccent, 20))}
    ${words(62, 49, 74, look.onAccent)}${words(62, 62, 48, look.onAccent, 5)}
    ${entries
      .map((entry, row) => {
        const y = 112 + row * 50;
        const isSwitch = entry === 'icons/sync' || entry === 'icons/connect';
        return `${at(18, y, tinted(entry, look.accent, 22))}${words(52, y + 8, isSwitch ? 58 : 80 - (row % 3) * 12, look.text)}${isSwitch ? toggle(126, y + 2, look, true) : ''}`;
      })
      .join('')}`,
  );
}

/*
 * Draws brand pictures as SVG text: small marks built from paths, set beside, above or without a
 * name in lettering. Mark functions take their color as an argument, so one shape can serve on
 * light and dark grounds. Most pictures go through a common canvas that is larger than its content
 * and leave it to main.ts to trim the margin, since the width of the lettering isn't known here.
 * The exported record maps file names to these drawings.
 */
import type { Drawing, Drawings } from './Drawing';

/**
 * Describes a line of text apart from its place, so that one value can be set at several spots.
 * The defaults for the optional fields are in `lettering`.
 */
interface Lettering {
  /**
   * Goes into the SVG as markup, so an ampersand or a less-than sign has to be written as an
   * entity.
   */
  text: string;
  /**
   * Has to be a family that `checkFonts` in main.ts lists; otherwise its absence goes unnoticed
   * and another typeface takes its place.
   */
  font: string;
  color: string;
  size?: number;
  weight?: number;
  spacing?: number;
}

/**
 * `x` is where the text starts and `y` is its baseline, not its upper edge.
 */
const lettering = (
  x: number,
  y: number,
  { text, font, color, size = 60, weight = 700, spacing = 0 }: Lettering,
) =>
  `<text x="${x}" y="${y}" font-family="${font}" font-size="${size}" font-weight="${weight}" letter-spacing="${spacing}" fill="${color}">${text}</text>`;

/**
 * Adds the anchor to the finished tag, which makes `x` the middle of the text instead of its
 * start.
 */
const centered = (x: number, y: number, letters: Lettering) =>
  lettering(x, y, letters).replace('<text ', '<text text-anchor="middle" ');

/**
 * The canvas is 1920 by 600 pixels before trimming. Where a drawing sits on it makes no difference
 * to the result, but whatever crosses its edge is cut off.
 */
const logo = (svg: string): Drawing => ({
  width: 640,
  height: 200,
  svg,
  isTrimmed: true,
  pixelsPerUnit: 3,
});

/** A mark of 64 by 64 beside the name. */
const logotype = (mark: string, name: Lettering, ...more: string[]) =>
  logo(`<g transform="translate(10 60)">${mark}</g>${lettering(88, 113, name)}${more.join('')}`);

/**
 * Round caps reach half the width beyond both ends, so paths have to keep that distance from the
 * edge of the mark.
 */
const stroke = (d: string, color: string, width = 7) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * With the even-odd rule a subpath inside another becomes a hole whatever its direction. `moor`
 * and `shield` rely on this: the ground shows through their inner shapes.
 */
const fill = (d: string, color: string) => `<path d="${d}" fill="${color}" fill-rule="evenodd"/>`;

/**
 * The flag for the large arc takes the ring the long way round, which leaves it open between 47,
 * 50 and 56, 28.
 */
const quill = (color: string) =>
  stroke('M47 50A25 25 0 1 1 56 28', color) +
  fill('M62 20C46 24 34 36 30 58l5-2c3-6 6-10 10-14 10-3 16-11 17-22z', color);
const gust = (color: string) =>
  stroke('M4 20h34a9 9 0 1 0-9-9M4 34h48a9 9 0 1 1-9 9M4 48h22a8 8 0 1 1-8 8', color, 6);
/**
 * The rhombus in the middle is painted white, not cut out, so it stays white on a colored ground.
 */
const facets = (color: string) =>
  fill('M32 3l26 15v12L32 15 6 30V18zM6 36l26 15 26-15v11L32 62 6 47z', color) +
  fill('M32 22l13 8-13 8-13-8z', '#fff');
const waves = (color: string) =>
  stroke(
    'M4 18c10-10 18-10 28 0s18 10 28 0M4 34c10-10 18-10 28 0s18 10 28 0M4 50c10-10 18-10 28 0s18 10 28 0',
    color,
    8,
  );
/**
 * Four scallops of 14 units lead back from x = 60 to x = 4, the full width of the canopy. The
 * handle starts at y = 32, where the scallops meet.
 */
const parasol = (color: string) =>
  fill(
    'M32 5a28 28 0 0 1 28 27c-4-5-10-5-14 0-4-5-10-5-14 0-4-5-10-5-14 0-4-5-10-5-14 0A28 28 0 0 1 32 5z',
    color,
  ) + stroke('M32 32v20a6 6 0 0 0 12 0', color, 5);
const moor = (color: string) =>
  fill('M6 6h22c18 0 30 11 30 26S46 58 28 58H6zm12 34l11-15 8 9 5-5 6 11z', color);
const peaks = (color: string) => fill('M6 6h13v52H6zM25 32L44 6h15L40 32l19 26H44z', color);
const wing = (color: string) =>
  fill(
    'M4 12c26-8 48 0 56 20-12-8-24-9-36-5 12 1 22 6 28 15-10-5-18-5-26-2 8 2 14 6 18 12C24 54 8 36 4 12z',
    color,
  );
/**
 * Two halves mirrored about x = 32: 5 answers to 59 and 28 to 36. A change to one has to be made
 * to the other.
 */
const mirror = (color: string) => fill('M5 56V8l23 24v24zM59 56V8L36 32v24z', color);
const tree = (color: string) => fill('M39 3l18 22h-9l14 18H43v17h-8V43H16l14-18h-9z', color);
/**
 * The plus is centered on 42, 41, which is also the center of the round lower part with its radius
 * of 22.
 */
const dropPlus = (color: string, plus: string) =>
  fill('M42 3c15 18 22 28 22 38a22 22 0 0 1-44 0C20 31 27 21 42 3z', color) +
  stroke('M42 31v20M32 41h20', plus, 6);
const shield = (color: string) => fill('M6 8h52L32 60zM22 18l10 21 10-21z', color);
const notation = '#000';

const spectrum = ['#633494', '#1776ba', '#39af8b', '#8ec740', '#e6bd20', '#f58220', '#ee2a26'];
/**
 * The middle bar, number 3, is the tallest, and each step away from it takes 8 off the height and
 * moves the top down by 4, so the bars share the middle line y = 32. Bar 3 runs from 6 to 58, bar
 * 0 from 18 to 46. The fixed 3 presumes seven colors.
 */
const spectrumBars = spectrum
  .map(
    (color, bar) =>
      `<rect x="${bar * 9}" y="${30 - Math.abs(3 - bar) * -4 - 24}" width="7" height="${52 - Math.abs(3 - bar) * 8}" rx="3.5" fill="${color}"/>`,
  )
  .join('');

const maker: Lettering = { text: 'by Quillet', font: 'Comfortaa', color: '#b9c0c8', size: 24, weight: 500 };
/**
 * Set for the horizontal logotypes, below the name's baseline at 113. The upright version centers
 * the same `maker` line itself.
 */
const byQuillet = lettering(91, 146, maker);

const colorZephor: Lettering = {
  text: 'color zephor',
  font: 'League Spartan',
  color: '#fff',
  size: 62,
  weight: 600,
};
/**
 * Shared by three pictures; the one with white lettering spreads it and replaces only the color.
 */
const tolvane: Lettering = {
  text: 'Tolvane',
  font: 'Manrope',
  color: '#2f2f30',
  size: 68,
  weight: 800,
  spacing: -1,
};

/**
 * The initial sits on a block of the main color and needs the opposite tone: dark on white, white
 * on anything else. The test compares the text `#fff`, so another spelling of white would give a
 * white letter on a white block.
 */
const veldmark = (color: string) =>
  logo(
    `<rect x="60" y="50" width="470" height="100" fill="none" stroke="${color}" stroke-width="7"/>
    <path d="M60 50h86v100h-86z" fill="${color}"/><path d="M78 72h14l11 38 11-38h14l-19 56h-12z" fill="${color === '#fff' ? '#232323' : '#fff'}"/>
    ${centered(340, 120, { text: 'VELDMARK', font: 'Inter', color, size: 54, weight: 700, spacing: 5 })}`,
  );

/** One wing of three feathers, the other its mirror image. */
const falconWing = `<path d="M8 52C44 46 78 28 102 0c2 34-32 76-94 86zM8 96c42-8 70-26 88-54-2 32-30 66-88 78zM8 130c34-7 58-20 72-42-4 26-28 52-72 62z"/>`;
/**
 * The wing has no fill of its own and takes the yellow from the group. It is drawn to the right of
 * x = 0; `scale(-1 1)` flips a second copy to the left, and the rhombus from -15 to 15 fills the
 * space between them.
 */
const falcrest = logo(`<g transform="translate(320 6) scale(.82)" fill="#ffe900">
    ${falconWing}<g transform="scale(-1 1)">${falconWing}</g><path d="M0 2l15 22L0 46-15 24z"/>
  </g>
  ${centered(320, 182, { text: 'FALCREST', font: 'League Spartan', color: '#fff', size: 44, spacing: 4 })}`);

/**
 * Twenty-four rounded squares, 15 degrees apart, make the full circle of teeth. They reach out to
 * 94 and the disc of the same color to 86, so 8 units of each stand out. The group puts the origin
 * at the center of the seal, which is why both lines of text are centered on x = 0.
 */
const seal = `<g transform="translate(320 100)">
  ${Array.from({ length: 24 }, (_, ray) => `<rect x="-10" y="-94" width="20" height="20" rx="4" fill="#002b45" transform="rotate(${ray * 15})"/>`).join('')}
  <circle r="86" fill="#002b45"/><circle r="74" fill="none" stroke="#fff" stroke-width="3"/>
  <path d="M-22-38L-5-22 28-56" fill="none" stroke="#ed2939" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"/>
  ${centered(0, 14, { text: 'VOSTREL', font: 'Inter', color: '#fff', size: 27, weight: 800, spacing: 1 })}
  ${centered(0, 36, { text: 'GUARANTEE', font: 'Inter', color: '#fff', size: 14, weight: 600, spacing: 2 })}
</g>`;

/**
 * Keys are paths below the picture folder, without the extension. The one that starts with
 * `../../` climbs out of it: joined to `src/res/img` it lands in `src/theme/falcrest/images`. The
 * small round logo bypasses the common canvas and isn't trimmed, so it keeps its margin at 24 * 6
 * = 144 pixels.
 */
export const logos: Drawings = {
  'logos/quillet-logo-white': logotype(quill('#fff'), {
    text: 'quillet',
    font: 'Comfortaa',
    color: '#fff',
    size: 66,
  }),
  'logos/ombrel_logo_teal': logotype(parasol('#0d7d78'), {
    text: 'ombrel',
    font: 'Comfortaa',
    color: '#0d7d78',
    size: 64,
  }),
  'brantix-by-quillet': logotype(
    facets('#f4b223'),
    { text: 'BRANTIX', font: 'Play', color: '#fff', size: 62, spacing: 4 },
    byQuillet,
  ),
  'color-zephor/color-zephor-by-quillet': logotype(gust('#f6a04d'), colorZephor, byQuillet),
  'color-zephor/color-zephor-by-quillet_vert': logo(
    `<g transform="translate(282 6) scale(1.2)">${gust('#f6a04d')}</g>
    ${centered(320, 142, colorZephor)}
    ${centered(320, 176, maker)}`,
  ),
  'brenlo/brenlo': logotype(waves('#406a86'), {
    text: 'brenlo',
    font: 'Manrope',
    color: '#406a86',
    size: 68,
    weight: 800,
  }),
  'daxmoor/daxmoor-nobg': logotype(moor('#005192'), {
    text: 'DAXMOOR',
    font: 'Manrope',
    color: '#005192',
    weight: 800,
    spacing: 2,
  }),
  'orvik/orvik-logo': {
    width: 24,
    height: 24,
    svg: `<circle cx="12" cy="12" r="9.5" fill="none" stroke="${notation}" stroke-width="2"/><path d="M12 6l5.2 9H6.8z" fill="${notation}"/>`,
    pixelsPerUnit: 6,
  },
  'kelvor/kelvor-logo': logotype(peaks('#4c4c4c'), {
    text: 'KELVOR',
    font: 'Inter',
    color: '#4c4c4c',
    weight: 600,
    spacing: 9,
  }),
  'corvane/corvane-logo-notext': logo(`<g transform="translate(220 10) scale(2.8)">${wing('#d6453d')}</g>`),
  'corvane/corvane-logo-white-text': logotype(wing('#d6453d'), {
    text: 'corvane',
    font: 'League Spartan',
    color: '#fff',
    size: 70,
  }),
  'pelmont/tolvane-banner': {
    ...logotype(dropPlus('#5b9aa9', '#fff'), tolvane),
    fit: { width: 1114, height: 258 },
  },
  'pelmont/tolvane-logo-01': logotype(
    dropPlus('#5b9aa9', '#fff'),
    tolvane,
    lettering(92, 146, { text: 'by Pelmont', font: 'Manrope', color: '#7b8088', size: 24, weight: 600 }),
  ),
  'pelmont/tolvane-logo-02': logotype(
    dropPlus('#5b9aa9', '#fff'),
    { ...tolvane, color: '#fff' },
    lettering(92, 146, { text: 'by Pelmont', font: 'Manrope', color: '#b9c0c8', size: 24, weight: 600 }),
  ),
  'pelmont/vandrel-match-pro/Vandrel': logo(
    lettering(20, 120, { text: 'VANDREL', font: 'Manrope', color: '#1e2959', weight: 800, spacing: 8 }),
  ),
  'onboarding/vandrel/vandrel': logotype(shield('#1292db'), {
    text: 'VANDREL',
    font: 'Manrope',
    color: '#1e2959',
    weight: 800,
    spacing: 5,
  }),
  'mirvo/banner': logotype(mirror('#3d7edb'), {
    text: 'mirvo',
    font: 'League Spartan',
    color: '#002b45',
    size: 78,
  }),
  'mirvo/vostrel': logo(seal),
  'quenby-banner': logo(
    `<rect x="40" y="30" width="420" height="120" rx="16" fill="#1b429a"/><circle cx="106" cy="90" r="25" fill="none" stroke="#fff" stroke-width="10"/><path d="M112 96l20 20" stroke="#fff" stroke-width="10" stroke-linecap="round"/>
    ${lettering(156, 112, { text: 'Quenby', font: 'League Spartan', color: '#fff', size: 72 })}`,
  ),
  'horvane/trelwick-logo': logotype(tree('#2a9d8f'), {
    text: 'Trelwick',
    font: 'EB Garamond',
    color: '#2b5ea7',
    size: 82,
    weight: 400,
  }),
  'norvette/norvette-banner': logotype(spectrumBars, {
    text: 'norvette',
    font: 'Comfortaa',
    color: '#565a5c',
    size: 60,
  }),
  '../../theme/falcrest/images/falcrest': falcrest,
  'kestrin/veldmark-rect': veldmark('#232323'),
  'kestrin/veldmark-rect-white': veldmark('#fff'),
};

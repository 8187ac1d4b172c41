/*
 * Composes small landscapes as SVG texts and offers them by the path under which they are asked
 * for. Each is built once, when the module loads, from a shared frame and, for rows of trees,
 * waves or boards, a repeated shape. Within a drawing, later shapes cover earlier ones, so the
 * order runs from the background to the front.
 */
import { defaultRoom } from '../walls/defaultRoom';

/**
 * Drawings use a field of 400 by 150, shown at double size. With preserveAspectRatio="none" a
 * picture fills a frame of another shape by stretching, without empty edges.
 */
const landscape = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="300" viewBox="0 0 400 150" preserveAspectRatio="none">${content}</svg>`;

/**
 * The index is all that a shape gets, so places and colours that vary are computed from it and
 * come out the same each time.
 */
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/**
 * The sky and the sun come first, then the mountains, the snow on the peak at 190, and the hill in
 * front.
 */
const coolClimate = landscape(`
  <rect width="400" height="150" fill="#7f9db3"/><circle cx="320" cy="42" r="18" fill="#dfe6e6"/>
  <path d="M0 98L70 42 128 88 190 30 262 92 320 60 400 104V150H0z" fill="#56748a"/>
  <path d="M190 30l-24 22 14-3 10 8 12-9 12 4z" fill="#e6ecee"/><path d="M0 116Q110 90 210 116T400 112V150H0z" fill="#3f6658"/>`);

const warmClimate = landscape(`
  <rect width="400" height="150" fill="#d98b4f"/><circle cx="290" cy="56" r="30" fill="#f6cf7a"/>
  <path d="M0 104Q90 70 180 100T400 92V150H0z" fill="#b4633a"/><path d="M0 126Q130 100 250 124T400 118V150H0z" fill="#84492f"/>`);

/**
 * Fifteen pairs of trees stand 29 apart, from -4 to 402, so the wood runs past both edges. The
 * remainder by 22 scatters their feet without chance: 118, 131, 122 and so on. Even and odd ones
 * differ in colour.
 */
const forest = landscape(`
  <rect width="400" height="150" fill="#8fb0a2"/><path d="M0 96Q130 74 240 94T400 88V150H0z" fill="#5c8570"/>
  ${repeat(15, (index) => {
    const [x, y] = [index * 29 - 4, 118 + ((index * 13) % 22)];
    return `<path d="M${x} ${y}l17-58 17 58zM${x + 3} ${y - 22}l14-44 14 44z" fill="${index % 2 ? '#2c5141' : '#386450'}"/>`;
  })}<path d="M0 130Q200 118 400 132V150H0z" fill="#24443a"/>`);

/**
 * The waves repeat three heights, 76, 85 and 94. The line of foam follows the edge of the beach 2
 * units higher, so the two paths have to be changed together.
 */
const coast = landscape(`
  <rect width="400" height="150" fill="#86b4cc"/><rect y="62" width="400" height="88" fill="#2f7193"/>
  ${repeat(6, (index) => `<path d="M${index * 70 - 20} ${76 + (index % 3) * 9}q16-6 32 0t32 0" stroke="#a9d0de" stroke-width="2.4" fill="none"/>`)}
  <path d="M0 128Q120 96 226 118T400 108V150H0z" fill="#c9ac7c"/><path d="M0 126Q120 94 226 116T400 106" stroke="#eef4f2" stroke-width="5" fill="none"/>
  <path d="M300 62V34l26 24zM296 62V40l-16 18zM274 64h58l-9 10h-40z" fill="#f2efe8"/>`);

/**
 * The seams are 26 apart at the ridge but 34 at the bottom, which makes the roof seem to come
 * nearer. A thin light line beside each dark one gives it an edge.
 */
const roof = landscape(`
  <rect width="400" height="150" fill="#93b5c9"/><path d="M36 150L112 34H400V150z" fill="#4b545c"/>
  ${repeat(12, (index) => `<path d="M${120 + index * 26} 34L${48 + index * 34} 150" stroke="#2f363c" stroke-width="3"/><path d="M${123 + index * 26} 34L${52 + index * 34} 150" stroke="#7d8992" stroke-width="1.4"/>`)}
  <path d="M108 34H400" stroke="#20262b" stroke-width="7"/>`);

/**
 * Twenty boards of 20 units fill the width of 400. The window comes after them, as it has to cover
 * their lines, and the slanted shape on its pane stays within the glass.
 */
const siding = landscape(`
  <rect width="400" height="150" fill="#6a7f6d"/>
  ${repeat(20, (index) => `<path d="M${index * 20} 0V150" stroke="#45564a" stroke-width="4"/><path d="M${index * 20 + 4} 0V150" stroke="#8da08f" stroke-width="1.6"/>`)}
  <rect x="236" y="26" width="92" height="88" fill="#e9ecea"/><rect x="243" y="33" width="78" height="74" fill="#34444f"/><path d="M243 107L300 33h21L264 107z" fill="#566a77"/>`);

/** Pictures by their path. */
export const drawings: Record<string, string> = {
  'room.jpg': defaultRoom,
  'mirvo/zone-1.jpg': coolClimate,
  'mirvo/zone-2.jpg': warmClimate,
  'mirvo/forest-m.jpg': forest,
  'mirvo/coast-2.jpg': coast,
  'mirvo/roof.jpg': roof,
  'mirvo/siding.jpg': siding,
};

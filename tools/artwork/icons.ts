/*
 * Builds the app's single-color icons from a few shape helpers. The helpers return SVG text in
 * black, and `icon` joins it into a `Drawing` of 24 by 24 units at 6 pixels each, so 144 by 144
 * pixels. Shapes used by several icons are kept as path text or small functions, and the table at
 * the end assigns the finished drawings to their file names. Since the screens tint the result, a
 * form can show through clear gaps but not through a second color.
 */
import type { Drawing, Drawings } from './Drawing';

/**
 * Round caps reach half the stroke width beyond the ends of a path, so a line of width 2 should
 * keep at least 1 unit away from the edge of the field.
 */
const line = (d: string, width = 2) =>
  `<path d="${d}" fill="none" stroke="#000" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * With `evenodd`, a subpath inside another cuts a hole. This is how the map marker gets its clear
 * center.
 */
const solid = (d: string) => `<path d="${d}" fill-rule="evenodd"/>`;
const dot = (x: number, y: number, r: number) => `<circle cx="${x}" cy="${y}" r="${r}"/>`;
/**
 * The stroke lies half inside and half outside the radius: a ring of radius 9 with width 2 covers
 * the radii from 8 to 10.
 */
const ring = (x: number, y: number, r: number, width = 2) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#000" stroke-width="${width}"/>`;
/**
 * The size is that of the stroke's middle line, so the painted box is 1 unit larger on each side.
 * A box at 3.5 with a width of 7 reaches from 2.5 to 11.5.
 */
const box = (x: number, y: number, width: number, height: number, r = 2) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="none" stroke="#000" stroke-width="2"/>`;
/**
 * Filled and without a stroke, so unlike `box` it covers exactly the size given.
 */
const plate = (x: number, y: number, width: number, height: number, r = 1) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}"/>`;

/** A field of 24 by 24, for the screens to tint. */
export const icon = (...shapes: string[]): Drawing => ({
  width: 24,
  height: 24,
  svg: shapes.join(''),
  pixelsPerUnit: 6,
});

/**
 * Takes 0 to 4 bars. They start at 4, 7.4, 10.8 and 14.2 and are 2.7 wide, so the fourth ends at
 * 16.9, inside the wall that begins at 18.5. A fifth would end at 20.3 and run through the wall.
 */
const battery = (bars: number) =>
  icon(
    box(1.5, 6.5, 18, 11, 2.5),
    plate(21, 9.8, 2, 4.4),
    ...Array.from({ length: bars }, (_, bar) => plate(4 + bar * 3.4, 9, 2.7, 6, 0.6)),
  );

/**
 * A closed path, so what an icon appends has to begin with its own move command, as the notes icon
 * does with its folded corner and lines of text.
 */
const sheet = 'M5 3h9l5 5v13H5z';
/**
 * Left open with the pen at 21, 8, the right end of the upper edge. The text that follows depends
 * on it: `icons/moveto` goes straight on with `V10.5` to draw the start of the right side, while
 * `icons/ic_saved_colors` moves to 21, 8 itself and draws the rest of the outline.
 */
const folder = 'M3 19V5.5h6l2 2.5h10';
const gear = () => {
  // One tooth at the top, turned around the center in eight steps of 45 degrees.
  const teeth = Array.from(
    { length: 8 },
    (_, tooth) =>
      `<rect x="10.2" y="1.5" width="3.6" height="5" rx="1" transform="rotate(${tooth * 45} 12 12)"/>`,
  );
  // The thick ring covers the radii from 4.4 to 7.6. The teeth reach inwards to 5.5, so they
  // overlap it and both merge into one shape, with a clear hole in the middle.
  return icon(...teeth, ring(12, 12, 6, 3.2));
};
/**
 * The corner mark of a QR code. The inner square starts 2 units in and is 2 wide, which centers it
 * in the outline of 6.
 */
const qrFinder = (x: number, y: number) => box(x, y, 6, 6, 1) + plate(x + 2, y + 2, 2, 2, 0.4);
/**
 * Rows lie at 5.5, 9.9, 14.3 and 18.7, from top to bottom, and start at 12, right of the arrow.
 * The longest length in use, 9, ends at 22 with its round cap; more than 11 would leave the field.
 */
const sortBars = (lengths: number[]) =>
  lengths.map((length, row) => line(`M12 ${5.5 + row * 4.4}h${length}`)).join('');
/**
 * The area that the two rings of `icons/compare` have in common. Circles of radius 6 around 8.5
 * and 15.5 meet at x = 12, about 4.9 above and below the middle, so moving or resizing a ring
 * means working out this path again.
 */
const overlap = 'M12 7.2a6 6 0 0 1 0 9.6 6 6 0 0 1 0-9.6z';

/**
 * A key is the name that other code uses, as the video does with `icons/check`, so renaming one
 * means changing its users too. Keys without a folder, such as `compare_icon`, are files directly
 * in the image folder. The battery names give percentages, with one bar for every 25.
 * `icons/restore` and `icons/scanhistory` repeat the same backward arrow as text, so a change to
 * one has to be made in the other to keep them alike. `icons/empty_color` writes out its own
 * rectangle because `box` cannot draw dashes.
 */
export const icons: Drawings = {
  'icons/addimage': icon(
    line(
      'M20.5 11v7a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2V7.5a2 2 0 0 1 2-2H12M4 17l4.5-4.5 3 3L14.5 12.5l5.5 5.5M18.5 2.5v6M15.5 5.5h6',
    ),
    dot(8.3, 9.3, 1.4),
  ),
  'icons/calibrate': icon(
    line(
      'M3 8V5a2 2 0 0 1 2-2h3M16 3h3a2 2 0 0 1 2 2v3M21 16v3a2 2 0 0 1-2 2h-3M8 21H5a2 2 0 0 1-2-2v-3M8.3 12.3l2.7 2.7 4.9-5.5',
    ),
  ),
  'icons/changepassword': icon(ring(7.5, 15.5, 4.5), line('M10.8 12.2L20 3M16 7l3 3M13 10l2 2')),
  'icons/changesubscription': icon(
    line('M12 2.8l7.5 4.1v8.2L12 19.2l-7.5-4.1V6.9zM4.8 7.1L12 11l7.2-3.9M12 11v8'),
    line('M15.5 21.7h5.7M19.2 19.8l2 1.9-2 1.9', 1.6),
  ),
  'icons/compare': icon(ring(8.5, 12, 6), ring(15.5, 12, 6), solid(overlap)),
  'icons/connect': icon(line('M7 7.5l10 9L12 21V3l5 4.5-10 9'), dot(4, 12, 1.3), dot(20, 12, 1.3)),
  'icons/copyto': icon(
    box(8, 8, 13, 13, 2.5),
    line('M4.5 16H4a1 1 0 0 1-1-1V5a2 2 0 0 1 2-2h10a1 1 0 0 1 1 1v.5M14.5 11.5v6M11.5 14.5h6'),
  ),
  'icons/export': icon(line('M8 9.5H5.5v11.5h13V9.5H16M12 15V2.8M8.3 6.3L12 2.6l3.7 3.7')),
  'icons/goto': icon(
    line('M11.5 4.5H6a2 2 0 0 0-2 2V18a2 2 0 0 0 2 2h11.5a2 2 0 0 0 2-2v-5.5M11.5 12.5l9-9M14.8 3.5h5.7v5.7'),
  ),
  'icons/logout': icon(line('M10 3.5H6a2 2 0 0 0-2 2v13a2 2 0 0 0 2 2h4M10 12h11M17 8l4 4-4 4')),
  'icons/manageaccount': icon(ring(12, 8, 4.2), line('M4 20.5c.6-4 3.8-6 8-6s7.4 2 8 6')),
  'icons/moveto': icon(line(`${folder}V10.5M3 19h8M13.5 16.5h7.5M18 13.5l3 3-3 3`)),
  'icons/rename': icon(line('M12 20.5h9M4 20l1-4.2L16 4.8a2.1 2.1 0 0 1 3 3L8 18.9z')),
  'icons/restore': icon(line('M3.5 4v5.5H9M4 9.3A8.7 8.7 0 1 1 3.6 14M12 7.5V12l3.3 2')),
  'icons/sync': icon(
    line('M20.3 3.5v5h-5M3.7 20.5v-5h5M4.2 9.5a8.3 8.3 0 0 1 15.6-1.3M19.8 14.5a8.3 8.3 0 0 1-15.6 1.3'),
  ),
  'icons/ic_back': icon(line('M15.5 4l-8 8 8 8', 2.6)),
  'icons/hamburger': icon(line('M3.5 6h17M3.5 12h17M3.5 18h17', 2.3)),
  'icons/options': icon(dot(12, 5, 2), dot(12, 12, 2), dot(12, 19, 2)),
  'icons/settings': gear(),
  'icons/detailview': icon(
    plate(3, 4, 5.5, 7, 1.2),
    plate(3, 13, 5.5, 7, 1.2),
    line('M12 5.7h9M12 9.3h6M12 14.7h9M12 18.3h6'),
  ),
  'icons/gridview': icon(
    plate(3, 3, 8, 8, 1.6),
    plate(13, 3, 8, 8, 1.6),
    plate(3, 13, 8, 8, 1.6),
    plate(13, 13, 8, 8, 1.6),
  ),
  'icons/ascending': icon(line('M6 20V4.5M2.8 7.7L6 4.5l3.2 3.2'), sortBars([3, 5, 7, 9])),
  'icons/descending': icon(line('M6 4v15.5M2.8 16.3L6 19.5l3.2-3.2'), sortBars([9, 7, 5, 3])),
  'icons/bad': icon(ring(12, 12, 9), line('M8.7 8.7l6.6 6.6M15.3 8.7l-6.6 6.6')),
  'icons/check': icon(line('M4.5 12.8l5 5L19.8 6.5', 2.8)),
  'icons/empty_color': icon(
    `<rect x="4" y="4" width="16" height="16" rx="3" fill="none" stroke="#000" stroke-width="2" stroke-dasharray="3.4 2.6"/>`,
    line('M8.5 15.5l7-7'),
  ),
  'icons/battery0': battery(0),
  'icons/battery25': battery(1),
  'icons/battery50': battery(2),
  'icons/battery75': battery(3),
  'icons/battery100': battery(4),
  'icons/colormatch': icon(
    box(3.5, 3, 7, 17.5),
    line(
      'M10.5 8.1l2.9-2.9a1.5 1.5 0 0 1 2.1 0l2.8 2.8a1.5 1.5 0 0 1 0 2.1L8.6 19.9M15.6 13H19a1.5 1.5 0 0 1 1.5 1.5V19a1.5 1.5 0 0 1-1.5 1.5H7',
    ),
    dot(7, 16.7, 1.2),
  ),
  'icons/inspire': icon(
    line('M9 17.5c0-2.3-3-3.7-3-7.5a6 6 0 0 1 12 0c0 3.8-3 5.2-3 7.5zM9.5 21h5M12 17v-5M10 10.3l2 1.7 2-1.7'),
  ),
  'icons/palettes': icon(
    line('M12 3a9 9 0 1 0 0 18c1.7 0 2.2-1.1 1.7-2.3-.7-1.7.2-3.2 2.1-3.2H18a3 3 0 0 0 3-3C21 7 17 3 12 3z'),
    dot(7.5, 11.5, 1.4),
    dot(10.3, 7.6, 1.4),
    dot(15, 7.9, 1.4),
  ),
  'icons/plus': icon(line('M12 4v16M4 12h16', 2.6)),
  'icons/scanhistory': icon(
    line('M3.5 4v5.5H9M4 9.3A8.7 8.7 0 1 1 3.6 14'),
    solid('M12 7.3c2.3 2.8 3.5 4.5 3.5 6.1a3.5 3.5 0 0 1-7 0c0-1.6 1.2-3.3 3.5-6.1z'),
  ),
  'icons/support': icon(
    line('M4 14.5V12a8 8 0 0 1 16 0v2.5M20 17.5c0 2-1.5 3.5-3.5 3.5H13.5'),
    plate(2.8, 12.5, 4, 6.5, 1.8),
    plate(17.2, 12.5, 4, 6.5, 1.8),
  ),
  'icons/ic_question': icon(
    ring(12, 12, 9),
    line('M9.3 9.6a2.75 2.75 0 1 1 4.3 2.3c-1 .65-1.6 1.1-1.6 2.3'),
    dot(12, 17, 1.2),
  ),
  'icons/magnifier': icon(ring(10.5, 10.5, 6.8, 2.2), line('M15.6 15.6L21 21', 2.6)),
  'icons/qrcode': icon(
    qrFinder(3, 3),
    qrFinder(15, 3),
    qrFinder(3, 15),
    solid(
      'M14 14h2.7v2.7H14zM18.3 14H22v2h-3.7zM16.7 16.7h2.6v2.6h-2.6zM14 19.3h2.7V22H14zM19.3 19.3H22V22h-2.7zM11 3h1.8v3.5H11zM11 8.5h1.8V12H11zM3 11h3v1.8H3zM8 11h3v1.8H8zM15 11h2.5v1.8H15zM20 11h2v1.8h-2zM11 15h1.8v3H11zM11 20h1.8v2H11z',
    ),
  ),
  'icons/onboarding_icon': icon(line('M5.5 21.5V3.5M5.5 4.5c4-2.5 7 2 13 0v9c-6 2-9-2.5-13 0')),
  'icons/met-icon': icon(
    ring(12, 12, 4.5),
    solid('M12 7.5a4.5 4.5 0 0 1 0 9z'),
    line(
      'M12 2v2M12 20v2M2 12h2M20 12h2M4.9 4.9l1.4 1.4M17.7 17.7l1.4 1.4M4.9 19.1l1.4-1.4M17.7 6.3l1.4-1.4',
    ),
  ),
  'icons/notes-icon': icon(line(`${sheet}M13.5 3.5V8.5H18.5M8.5 12.5h7M8.5 16.5h4.5`)),
  'icons/ic_saved_colors': icon(
    line(`${folder}M21 8v11a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 19`),
    dot(8, 14.3, 1.6),
    dot(12, 14.3, 1.6),
    dot(16, 14.3, 1.6),
  ),
  'icons/paint-can': icon(
    line(
      'M5 9v9.5C5 20 8 21 12 21s7-1 7-2.5V9M5 9c0-1.4 3-2.5 7-2.5S19 7.6 19 9s-3 2.5-7 2.5S5 10.4 5 9zM5 9a7 6.5 0 0 1 14 0',
    ),
    solid('M8 11h4v4.5a2 2 0 0 1-4 0z'),
  ),
  'onboarding/filters': icon(
    line('M3 6.5h8M16 6.5h5M3 12h3M11 12h10M3 17.5h9M17 17.5h4'),
    ring(13.5, 6.5, 2),
    ring(8.5, 12, 2),
    ring(14.5, 17.5, 2),
  ),
  colormatch_icon: icon(
    ring(12, 12, 8.8),
    solid('M12 6.5c2.7 3.2 4 5.2 4 7.1a4 4 0 0 1-8 0c0-1.9 1.3-3.9 4-7.1z'),
    line('M12 1v2.5M12 20.5V23M1 12h2.5M20.5 12H23'),
  ),
  compare_icon: icon(
    `<rect x="3" y="4" width="18" height="16" rx="3" fill="none" stroke="#000" stroke-width="2"/>`,
    solid('M12 4h6a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3h-6z'),
  ),
  custom_match_tab_icon: icon(
    line('M9.5 2.5h5M10.5 2.5v6.3L4.8 18a2.3 2.3 0 0 0 2 3.5h10.4a2.3 2.3 0 0 0 2-3.5l-5.7-9.2V2.5'),
    solid('M8.3 14h7.4l2.3 3.9a1.2 1.2 0 0 1-1 1.9H7a1.2 1.2 0 0 1-1-1.9z'),
  ),
  chromachecker_icon: icon(
    line('M20 7.6A9 9 0 1 0 20.8 14'),
    solid('M12 7.2a4.8 4.8 0 1 0 0 9.6z'),
    line('M12.5 12.2l2.7 2.7L21.5 7.5', 2.3),
  ),
  'maps/map-marker': icon(
    solid(
      'M12 1.5a8 8 0 0 0-8 8c0 5.7 8 13 8 13s8-7.3 8-13a8 8 0 0 0-8-8zm0 4.8a3.2 3.2 0 1 1 0 6.4 3.2 3.2 0 0 1 0-6.4z',
    ),
  ),
};

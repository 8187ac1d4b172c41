/*
 * Holds the table of paint families and subfamilies, each with an id, which is also the key of its
 * title, and an anchor colour in Lab. The anchors serve twice: a search starts from them, and
 * classifyPaint measures a paint's distance to them. Moving one therefore shifts the borders to
 * its neighbours as well as the products that are found.
 */
import { strings } from '@/i18n/strings';

/**
 * Anchors are meant for D50 and the 2° observer: paintSearch hands them to the search as such and
 * reads the products' colours in the same terms, so a new anchor has to be given in them too.
 */
export interface LabValues {
  readonly L: number;
  readonly a: number;
  readonly b: number;
}

/** The texts have its title under its id. */
type GroupId = keyof typeof strings.paint_browse;

export interface PaintBrowseFamily {
  readonly id: GroupId;
  /** The anchor: searches for the group start from this colour. */
  readonly lab: LabValues;
}

export interface PaintBrowseSubfamily extends PaintBrowseFamily {
  /**
   * The presence of this key tells a subfamily from a family, so a family mustn't carry it, not
   * even as undefined.
   */
  readonly parentId: GroupId;
}

export type PaintGroup = PaintBrowseFamily | PaintBrowseSubfamily;

const family = (id: GroupId, L: number, a: number, b: number): PaintBrowseFamily => ({
  id,
  lab: { L, a, b },
});

/**
 * The parentId has to equal the key under which the list stands in PAINT_BROWSE_SUBFAMILIES. With
 * another one, isInGroup would look among the wrong family's members and find no paint for the
 * group.
 */
const subfamilies = (parentId: GroupId, members: readonly [id: GroupId, L: number, a: number, b: number][]) =>
  members.map(([id, L, a, b]): PaintBrowseSubfamily => ({ id, parentId, lab: { L, a, b } }));

/** In the order of the page, which also decides between two families that are equally near. */
export const PAINT_BROWSE_FAMILIES: readonly PaintBrowseFamily[] = [
  family('whites', 94, 1, 5),
  family('beiges', 76, 5, 18),
  family('grays', 60, 0, 0),
  family('browns', 40, 13, 23),
  family('blues', 54, -5, -28),
  family('greens', 55, -23, 17),
  family('yellows', 83, 0, 55),
  family('oranges', 65, 31, 43),
  family('reds', 55, 40, 12),
  family('purples', 50, 24, -25),
];

/**
 * Order matters within a list too: Lab 20, -1, 45 is 1214 (squared) from both chocolate_browns and
 * chestnut_browns, and the earlier entry gets it. Partial because GroupId also covers the
 * subfamilies' own ids, which have no entry.
 */
export const PAINT_BROWSE_SUBFAMILIES: Readonly<Partial<Record<GroupId, readonly PaintBrowseSubfamily[]>>> = {
  whites: subfamilies('whites', [
    ['bright_whites', 98, 0, 0],
    ['cool_whites', 96, -1, -2],
    ['warm_whites', 92, 2, 6],
    ['off_whites', 89, 0, 2],
    ['creams', 91, 2, 13],
  ]),
  beiges: subfamilies('beiges', [
    ['light_beiges', 84, 4, 15],
    ['sandy_beiges', 76, 7, 24],
    ['khaki_beiges', 64, 0, 20],
    ['greiges', 70, 3, 7],
    ['taupes', 59, 5, 8],
  ]),
  grays: subfamilies('grays', [
    ['light_grays', 80, 0, 0],
    ['silver_grays', 74, -1, -3],
    ['cool_grays', 58, -1, -4],
    ['warm_grays', 58, 2, 4],
    ['pewter_grays', 47, 1, 2],
    ['charcoals', 28, 0, 0],
  ]),
  browns: subfamilies('browns', [
    ['tan_browns', 62, 12, 25],
    ['caramel_browns', 57, 18, 38],
    ['coffee_browns', 38, 7, 13],
    ['chocolate_browns', 25, 9, 12],
    ['chestnut_browns', 42, 20, 28],
  ]),
  blues: subfamilies('blues', [
    ['sky_blues', 80, -7, -15],
    ['navy_blues', 28, 6, -35],
    ['teal_blues', 53, -19, -18],
    ['slate_blues', 65, -3, -12],
    ['cobalt_blues', 42, 16, -48],
    ['turquoise_blues', 71, -28, -13],
  ]),
  greens: subfamilies('greens', [
    ['sage_greens', 68, -13, 13],
    ['olive_greens', 49, -9, 29],
    ['mint_greens', 82, -18, 5],
    ['emerald_greens', 40, -32, 10],
    ['forest_greens', 28, -16, 10],
    ['seafoam_greens', 83, -11, -3],
  ]),
  yellows: subfamilies('yellows', [
    ['pale_yellows', 89, -2, 27],
    ['butter_yellows', 90, 1, 20],
    ['lemon_yellows', 90, -7, 67],
    ['golden_yellows', 77, 10, 60],
    ['mustard_yellows', 61, 8, 45],
    ['ochre_yellows', 57, 15, 38],
  ]),
  oranges: subfamilies('oranges', [
    ['peach_oranges', 81, 18, 24],
    ['apricot_oranges', 78, 23, 36],
    ['tangerine_oranges', 66, 44, 59],
    ['coral_oranges', 69, 40, 27],
    ['terracotta_oranges', 54, 26, 27],
    ['burnt_oranges', 50, 35, 40],
  ]),
  reds: subfamilies('reds', [
    ['pale_pinks', 83, 19, 3],
    ['salmon_reds', 75, 29, 18],
    ['mauve_pinks', 62, 20, -7],
    ['ruby_reds', 39, 52, 12],
    ['brick_reds', 44, 32, 21],
    ['burgundy_reds', 29, 33, 5],
  ]),
  purples: subfamilies('purples', [
    ['lilacs', 77, 14, -17],
    ['lavenders', 64, 18, -26],
    ['violets', 43, 34, -35],
    ['plums', 42, 27, -10],
    ['aubergines', 24, 18, -12],
  ]),
};

export const titleOfGroup = (id: GroupId): string => String(strings.paint_browse[id]);

/*
 * Composes each room as a list of SVG strings on a picture of 480 by 290. A list starts with a
 * shell, which brings wall and floor, and whatever follows is painted over it. `at` places things
 * on the wall or ceiling and `put` the furniture, whose inner measures count 1.3 times on the
 * picture. The lists are built once, when the module loads, and still hold the word WALL, which
 * drawRoom replaces for each request. drawRoom picks a room by its index in `scenes`, so a room
 * added or moved in the middle renumbers those behind it.
 */
import { bathtub, counter, hood, island, pots, washer, washstand } from './bathAndKitchen';
import {
  chandelier,
  curtains,
  door,
  floorLamp,
  hooks,
  mirror,
  mobile,
  pendant,
  picture,
  plant,
  rug,
  smallPlant,
  tableLamp,
  window,
} from './decor';
import {
  bookcase,
  coffeeTable,
  desk,
  fireplace,
  nightstand,
  piano,
  roundTable,
  sideboard,
  stairs,
  table,
  television,
  wallShelf,
  wardrobeRail,
} from './furniture';
import { armchair, beanbag, bed, bench, chair, crib, sofa, stool } from './seats';
import { at, darkWood, white, wood } from './shapes';
import { attic, corner, front, niche, panels, sunlight, wainscot } from './shells';

/** Furniture stands nearer than the wall. */
const put = (x: number, y: number, svg: string) => at(x, y, svg, 1.3);

/**
 * A rug lies flat and so comes right before what stands on it, whatever their y. Here the sofa is
 * painted first, because the rug starts in front of it and the coffee table goes on top of both.
 */
const livingRoom = [
  front('boards'),
  sunlight(50, 26, 1.2),
  at(218, 70, picture(50, 64, 0)),
  at(280, 70, picture(50, 64, 1)),
  put(248, 238, sofa('#d8d0c3', ['#41566b', '#c49a4f'])),
  put(412, 232, floorLamp()),
  put(64, 236, plant()),
  put(248, 268, rug(200, '#8f6f5a')),
  put(248, 268, coffeeTable()),
];

/**
 * Lamps stand on the nightstands by arithmetic alone: the top is 32 high, 240 - 32 * 1.3 is about
 * 198, and the lamps are at 199. Moving a nightstand means moving its lamp by the same amount.
 */
const bedroom = [
  front('carpet'),
  at(240, 62, picture(100, 56, 3)),
  put(240, 250, bed('#5f7480', '#c9a982')),
  put(94, 240, nightstand()),
  put(386, 240, nightstand()),
  put(94, 199, tableLamp()),
  put(386, 199, tableLamp()),
];

/**
 * The chairs come before the table, which hides their lower parts and puts them on its far side.
 * Lamp, table and small plant share x 296.
 */
const diningRoom = [
  front('boards'),
  at(92, 92, window(92, 116)),
  at(296, 0, pendant(54, '#c49a4f')),
  put(236, 232, chair(darkWood)),
  put(296, 232, chair(darkWood)),
  put(356, 232, chair(darkWood)),
  put(296, 256, table(170)),
  put(296, 197, smallPlant()),
  put(446, 232, plant()),
];

/**
 * The two shelves have different seeds, or they would show the same row of books twice. Hood and
 * pots share x 340.
 */
const kitchen = [
  front('tiles'),
  at(340, 50, hood(), 1.2),
  at(130, 60, wallShelf(120, 5)),
  at(130, 100, wallShelf(120, 2)),
  put(240, 244, counter(8, '#f1efe9')),
  put(340, 173, pots()),
  put(90, 173, smallPlant()),
  put(210, 173, smallPlant('#41566b')),
];

const bathroom = [
  front('tiles'),
  at(390, 82, window(76, 92)),
  at(140, 84, picture(52, 68, 2, wood)),
  put(190, 246, bathtub()),
  put(342, 244, stool(wood)),
  put(430, 240, plant()),
];

const office = [
  front('boards'),
  sunlight(256, 22, 1.2),
  at(140, 62, wallShelf(130, 1)),
  at(376, 92, picture(62, 82, 1, wood)),
  put(160, 240, desk()),
  put(176, 268, chair('#41566b')),
  put(404, 238, plant('#41566b')),
];

/**
 * On a side wall the floor begins at a slant. With the corner at 300, the right edge falls from
 * 200 to 246 at x 480, so at x 394 it is at 224; the bookcase at 226 just touches the wall.
 * Another corner position needs other feet.
 */
const readingCorner = [
  corner('boards', 300),
  at(184, 88, picture(54, 68, 3)),
  put(394, 226, bookcase(80, 4)),
  put(64, 240, floorLamp()),
  put(176, 268, rug(170, '#c9bba3')),
  put(166, 246, armchair('#a8695a')),
];

const nursery = [
  front('carpet'),
  at(124, 56, mobile(), 1.2),
  at(330, 84, picture(44, 56, 2, wood)),
  at(386, 84, picture(44, 56, 0, wood)),
  put(124, 240, crib()),
  put(360, 240, sideboard(130, white)),
  put(310, 186, tableLamp('#7fa0a8')),
  put(236, 270, beanbag('#d9a441')),
];

const hall = [
  front('stone'),
  at(84, 212, door(), 1.12),
  at(262, 84, hooks(), 1.2),
  at(394, 92, mirror(28, 42)),
  put(262, 242, bench(wood)),
  put(414, 240, plant()),
];

/**
 * The mouldings come right after the shell, so the fireplace and mirror cover them. The mantel
 * ends at 226 - 94 * 1.3, about 104, and the mirror with its rim at 56 + 38 = 94, which leaves a
 * gap between them.
 */
const salon = [
  front('boards'),
  panels(3),
  put(240, 226, fireplace()),
  at(240, 56, mirror(36, 36)),
  put(240, 270, rug(170, '#a8695a')),
  put(84, 250, armchair('#41566b')),
  put(396, 250, armchair('#41566b')),
];

const loft = [
  niche('stone'),
  at(240, 100, window(170, 104, 4)),
  put(240, 248, sofa('#59656b', ['#d8cbb8', '#c77b58'])),
  put(410, 256, floorLamp()),
  put(62, 264, plant()),
];

const underTheRoof = [
  attic('boards'),
  at(240, 60, window(70, 74)),
  put(240, 254, bed('#c49a4f', '#efe9dd')),
  put(94, 246, nightstand(white)),
  put(94, 205, tableLamp()),
  put(404, 244, plant()),
];

const staircase = [
  front('stone'),
  sunlight(22, 20, 1.3),
  at(84, 74, picture(54, 68, 0)),
  put(300, 276, stairs()),
  put(52, 244, plant()),
];

const musicRoom = [
  front('boards'),
  at(170, 62, picture(100, 62, 3, '#a58445')),
  at(390, 88, window(92, 124)),
  put(170, 240, piano()),
  put(170, 266, stool(darkWood)),
  put(312, 240, plant()),
];

const playroom = [
  corner('carpet', 180),
  at(320, 88, picture(60, 60, 2)),
  put(86, 230, bookcase(76, 3)),
  put(330, 250, beanbag('#cf7f68')),
  put(240, 270, beanbag('#7fa0a8')),
  put(430, 262, plant('#d9a441')),
];

/**
 * The sideboard is 42 high, so its top is at 246 - 42 * 1.3, about 191; television, plant and lamp
 * stand there at 192 and 193 and must follow if it moves.
 */
const televisionRoom = [
  front('boards'),
  at(420, 78, picture(50, 64, 1)),
  put(250, 246, sideboard(210)),
  put(250, 193, television()),
  put(148, 192, smallPlant()),
  put(356, 192, tableLamp('#41566b')),
  put(52, 240, plant()),
];

const kitchenIsland = [
  front('boards'),
  at(76, 92, window(88, 104)),
  at(404, 76, wallShelf(104, 3)),
  at(170, 0, pendant(40)),
  at(240, 0, pendant(40)),
  at(310, 0, pendant(40)),
  put(240, 248, island('#41566b')),
  put(176, 270, stool(wood)),
  put(240, 270, stool(wood)),
  put(304, 270, stool(wood)),
  put(280, 172, smallPlant()),
];

const washroom = [
  front('tiles'),
  wainscot(),
  at(190, 78, mirror(36, 44)),
  at(354, 80, picture(44, 58, 2, wood)),
  put(190, 242, washstand()),
  put(350, 244, stool(white)),
  put(426, 242, plant('#b9784f')),
];

const breakfastNook = [
  corner('boards', 330),
  at(160, 94, window(130, 96, 3)),
  put(258, 246, chair('#c49a4f')),
  put(82, 250, chair('#c49a4f')),
  put(170, 262, roundTable()),
  put(170, 207, smallPlant()),
  put(420, 262, plant()),
];

/**
 * The back wall of a niche spans 96 to 384. Each bookcase is 88 * 1.3, about 114 wide, so the two
 * reach from 107 to 221 and from 259 to 373 and fit with a gap between them.
 */
const library = [
  niche('boards'),
  put(164, 208, bookcase(88, 4, wood)),
  put(316, 208, bookcase(88, 4, wood)),
  put(240, 262, armchair('#5d6b52')),
  put(408, 262, floorLamp()),
];

/**
 * Window and curtains share x 124 but not their y: a window is placed by its middle, curtains by
 * their rod. The halves cover 36 to 66 and 182 to 212 at the top, just outside the window frame,
 * which goes from 69 to 179.
 */
const guestRoom = [
  front('carpet'),
  at(124, 92, window(96, 104)),
  at(124, 24, curtains(176, 180, '#e7ddca')),
  at(344, 74, picture(88, 60, 0, wood)),
  put(340, 242, sofa('#b7a58c', ['#efe9dd', '#5d6b52'])),
  put(40, 250, plant()),
];

const dressingRoom = [
  front('boards'),
  sunlight(320, 24, 1.2),
  at(272, 110, mirror(30, 68)),
  put(124, 242, wardrobeRail()),
  put(272, 270, rug(130, '#c9bba3')),
  put(396, 246, armchair('#d8cbb8')),
];

const drawingRoom = [
  front('boards'),
  panels(4, 34),
  at(240, 0, chandelier(), 1.1),
  put(72, 242, sideboard(70, white)),
  put(72, 188, tableLamp()),
  put(248, 270, rug(180, '#b7a58c')),
  put(248, 244, sofa('#5d6b52', ['#c49a4f', '#d8cbb8'])),
  put(430, 246, plant()),
];

const laundry = [
  front('tiles'),
  at(140, 74, wallShelf(140, 4)),
  at(412, 88, window(80, 92)),
  put(92, 246, washer()),
  put(176, 246, washer()),
  put(308, 246, counter(3, '#dfe3e0')),
  put(290, 175, smallPlant()),
];

const sunnyCorner = [
  corner('boards', 340),
  sunlight(60, 40, 1.4),
  at(246, 90, picture(68, 82, 1, wood)),
  put(322, 236, floorLamp()),
  put(186, 272, rug(210, '#8fa7a5')),
  put(170, 248, sofa('#efe9dd', ['#c77b58', '#41566b', '#c49a4f'])),
  put(196, 276, coffeeTable()),
  put(428, 262, plant()),
];

/** Rooms of 480 by 290, each drawn from the back to the front. The app shows the last one first. */
export const scenes: readonly string[][] = [
  livingRoom,
  bedroom,
  diningRoom,
  kitchen,
  bathroom,
  office,
  readingCorner,
  nursery,
  hall,
  salon,
  loft,
  underTheRoof,
  staircase,
  musicRoom,
  playroom,
  televisionRoom,
  kitchenIsland,
  washroom,
  breakfastNook,
  library,
  guestRoom,
  dressingRoom,
  drawingRoom,
  laundry,
  sunnyCorner,
];

/*
 * Runs savedColorSections over a few folders and colours and compares titles, colour names and
 * their order, which counts because Object.entries keeps the order of the expected keys.
 */
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { savedColorSections } from './savedColorSections';

provideTestEnvironment();

const folder = (name: string) => new Palette({ _id: `folder ${name}`, name });
const item = (name: string, inFolder: string, more = {}) =>
  new PaletteItem({ name, paletteID: `folder ${inFolder}`, webColor: { L: 50, a: 0, b: 0 }, ...more });

const folders = [folder('Walls'), folder(''), folder('Blue room'), folder('Photos')];
/**
 * The photo has an image and is left out, so Photos ends up empty and gets no section. "Lost blue"
 * matches the term "blue", but its folder isn't in the list, so it shows nowhere.
 */
const items = [
  item('Sky BLUE', 'Walls'),
  item('Red', 'Walls'),
  item('White', 'Blue room'),
  item('Azure', 'Blue room'),
  item('Black', ''),
  item('Photo', 'Photos', { webColor: undefined, image: { url: 'photo.jpg' } }),
  item('Lost blue', 'Deleted folder'),
];

it.each([
  ['', { 'Blue room': ['Azure', 'White'], 'Name?': ['Black'], Walls: ['Red', 'Sky BLUE'] }],
  ['blue', { 'Blue room': ['Azure', 'White'], Walls: ['Sky BLUE'] }],
  ['green', {}],
])('lists what has "%s" by folder', (term, expected) => {
  const sections = savedColorSections(folders, items, term);
  const names = sections.map(({ title, data }) => [title, data.map(({ lines }) => lines[0])]);
  expect(names).toEqual(Object.entries(expected));
});

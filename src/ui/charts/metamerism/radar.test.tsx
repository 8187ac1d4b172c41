/*
 * Renders the wedges of the radar and reads their fill colors and corner coordinates back from the
 * drawn paths.
 */
import { render, screen } from '@testing-library/react-native';
import { metamerismIlluminants } from '@/color/delta/metamerism';
import { GraphBars } from './GraphBars';

/**
 * Gives each wedge as its color number and a flat list of coordinates, x and y in turn, starting
 * with the center.
 */
async function draw(differences: number[]) {
  const data = differences.map((difference, index) => ({
    illuminant: metamerismIlluminants[index],
    difference,
  }));
  await render(<GraphBars data={data} radius={171.5} center={{ x: 250, y: 250 }} />);
  return screen.container
    .queryAll(({ type }) => type === 'RNSVGPath')
    .map(({ props: { fill, d } }) => ({ color: fill.payload, points: d.match(/[\d.]+/g).map(Number) }));
}

it.each([
  [
    'by its excess over the smallest',
    [0.4, 1, 1.2, 2, 3.6],
    [0xff29eb84, 0xff91ea2a, 0xff91ea2a, 0xffe8862a, 0xffea2a4a],
  ],
  ['as harmless where all are alike', [5, 5.2, 5.4], [0xff29eb84, 0xff29eb84, 0xff29eb84]],
])('colors a difference %s', async (_, differences, colors) => {
  // The first row has excesses of 0, 0.6, 0.8, 1.6 and 3.2; in the second none is above 0.5.
  expect((await draw(differences)).map(({ color }) => color)).toEqual(colors);
});

it('draws the largest difference up to the radius, and nothing for equal colors', async () => {
  const [, second] = await draw([1, 2, 1, 1]);
  // The second of four wedges starts at 90 degrees, so its first outer corner is at 250 + 171.5 =
  // 421.5, level with the center.
  expect(second.points.slice(2, 4)).toEqual([expect.closeTo(421.5), expect.closeTo(250)]);
  // Both differences are below 0.005, so all three corners fall on the center.
  for (const { points } of await draw([0, 0.004])) expect(points).toEqual(Array(6).fill(250));
});

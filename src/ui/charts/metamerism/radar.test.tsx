import { render, screen } from '@testing-library/react-native';
import { Polygon } from 'react-native-svg';
import { metamerismIlluminants } from '@/color/delta/metamerism';
import { GraphBars } from './GraphBars';

function draw(differences: number[]) {
  const data = differences.map((difference, index) => ({
    illuminant: metamerismIlluminants[index],
    difference,
  }));
  render(<GraphBars data={data} radius={171.5} center={{ x: 250, y: 250 }} />);
  return screen.UNSAFE_getAllByType(Polygon).map(({ props }) => props);
}

it.each([
  [
    'by its excess over the smallest',
    [0.4, 1, 1.2, 2, 3.6],
    ['#29EB84', '#91EA2A', '#91EA2A', '#E8862A', '#EA2A4A'],
  ],
  ['as harmless where all are alike', [5, 5.2, 5.4], ['#29EB84', '#29EB84', '#29EB84']],
])('colors a difference %s', (_, differences, fills) => {
  expect(draw(differences).map(({ fill }) => fill)).toEqual(fills);
});

it('draws the largest difference up to the radius, and nothing for equal colors', () => {
  const [, second] = draw([1, 2, 1, 1]);
  const [, [x, y]] = second.points.split(' ').map((point: string) => point.split(',').map(Number));
  expect([x, y]).toEqual([expect.closeTo(421.5), expect.closeTo(250)]);
  for (const { points } of draw([0, 0.004])) expect(points).toBe('250,250 250,250 250,250');
});

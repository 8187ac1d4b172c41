/*
 * Draws a small color wheel for each kind of harmony. `harmony` takes positions on the wheel,
 * enlarges those sectors, fades the others and links the chosen ones with a line and dots.
 * Sectors, line and dots get their coordinates from `point`, so they share one center and one
 * direction of turning.
 */
import type { Drawing, Drawings } from './Drawing';

/**
 * The index is the position on the wheel. The steps of 30 degrees, here and in `hueRing`, rely on
 * there being twelve.
 */
export const hues = [
  '#e8473f',
  '#f0743a',
  '#f6a23b',
  '#f9d143',
  '#b9d04a',
  '#62b357',
  '#35a58c',
  '#3a9ec4',
  '#3f73bd',
  '#5b55a8',
  '#8a4c9f',
  '#c4437c',
];

/**
 * Hour 0 is at the top and hours run clockwise around 60, 60. Hour 3 at radius 24 gives "84.0
 * 60.0".
 */
const point = (hour: number, radius: number) => {
  const angle = ((hour * 30 - 90) * Math.PI) / 180;
  return `${(60 + Math.cos(angle) * radius).toFixed(1)} ${(60 + Math.sin(angle) * radius).toFixed(1)}`;
};

/** Where the colors of a harmony stand on the color wheel, in twelfths of a turn. */
function harmony(hours: number[], isClosed = hours.length > 2): Drawing {
  // A sector spans 0.92 of an hour, or 27.6 degrees, which leaves a gap of 2.4 to its neighbor.
  const sectors = hues.map((color, hour) => {
    const isPart = hours.includes(hour);
    const [outer, inner] = isPart ? [58, 32] : [53, 35];
    return `<path d="M${point(hour - 0.46, outer)}A${outer} ${outer} 0 0 1 ${point(hour + 0.46, outer)}L${point(hour + 0.46, inner)}A${inner} ${inner} 0 0 0 ${point(hour - 0.46, inner)}z" fill="${color}" fill-opacity="${isPart ? 1 : 0.38}"/>`;
  });
  const dots = hours.map((hour) => {
    const [x, y] = point(hour, 24).split(' ');
    return `<circle cx="${x}" cy="${y}" r="5" fill="${hues[hour]}" stroke="#fff" stroke-width="1.5"/>`;
  });
  return {
    width: 120,
    height: 120,
    svg: `${sectors.join('')}<path d="M${hours.map((hour) => point(hour, 24)).join('L')}${isClosed ? 'z' : ''}" fill="none" stroke="#8d97a2" stroke-width="2.5" stroke-linejoin="round"/>${dots.join('')}`,
  };
}

/**
 * The order of the hours is the path of the line. Three or more colors close into a shape by
 * default; the analogous ones pass false to remain an open line from 11 over 0 to 1.
 */
export const harmonies: Drawings = {
  'coord/analogous': harmony([11, 0, 1], false),
  'coord/complementary': harmony([0, 6]),
  'coord/split_complementary': harmony([0, 5, 7]),
  'coord/tetradic': harmony([0, 3, 6, 9]),
  'coord/triadic': harmony([0, 4, 8]),
};

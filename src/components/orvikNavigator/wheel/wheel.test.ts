/*
 * Checks the arithmetic of the wheel without drawing it: from hues to angles and back, the short
 * way between two angles, and the speed and resting place after letting go.
 */
import { restingPlace, shortestTurn, speedOf } from './spinning';
import { angleOfHue, hueAtRotation } from './wheelAngles';

it.each([
  [100, 360],
  [150, 315],
  [200, 270],
  [300, 180],
  [400, 90],
  [0, 90],
])('brings hue %d to the right by a turn of %d°', (hue, angle) => {
  expect(angleOfHue(hue)).toBe(angle);
  // Hue 0 shares its 90° with hue 400, and the way back gives 400.
  if (hue > 0) expect(hueAtRotation(angle)).toBe(hue);
});

it('reads the next hues on both sides', () => {
  const start = angleOfHue(150);
  expect([start, start + 9, start - 9, start + 360].map(hueAtRotation)).toEqual([150, 140, 160, 150]);
});

it.each([
  [350, 10, 20],
  [10, 350, -20],
  [-170, 170, -20],
])('turns from %d° to %d° the short way', (from, to, turn) => {
  expect(shortestTurn(from, to)).toBe(turn);
});

describe('a wheel that is let go', () => {
  const snapAngles = [0, 9, 18, 351];

  it.each([
    ['between two places', 4, 0, 0],
    ['before the start', -5, 0, -9],
    ['after a whole turn', 371, 0, 369],
    ['in motion', 4, 0.05, 18],
  ])('rests at an allowed angle: %s', (_, angle, speed, rest) => {
    // In motion the aim is 4 + 0.05 * 250 = 16.5, and 18 is the nearest allowed angle.
    expect(restingPlace(angle, speed, snapAngles).angle).toBeCloseTo(rest);
  });

  it('has no speed when the finger paused', () => {
    const samples = [
      { angle: 0, time: 0 },
      { angle: 40, time: 80 },
    ];
    expect(speedOf(samples, 90)).toBe(0.5);
    // Both samples are now older than 100 ms, so none is left to measure.
    expect(speedOf(samples, 300)).toBe(0);
  });
});

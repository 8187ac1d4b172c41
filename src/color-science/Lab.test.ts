/*
 * Checks Lab from reading to showing: conversion to screen colours and OKLab, clipping, reading of
 * foreign records, change of illuminant, hue rotation and reflectance. Expected values are
 * rounded, so most comparisons allow a tolerance. Several cases go there and back again, which
 * shows that two conversions undo each other.
 */
import { Lab } from './Lab';

/**
 * Equal to the defaults of the constructor, so cases that give no conditions expect these.
 */
const d50 = { illuminant: 'D50', observer: 'TWO_DEGREE' } as const;
const d65 = { illuminant: 'D65', observer: 'TEN_DEGREE' } as const;

// Each row holds the Lab, its sRGB from 0 to 255, the hex text, its Adobe RGB and its OKLab. The
// hex comes from rounding sRGB: 215.94, 172.33 and 43.62 become 216, 172 and 44, which is d8ac2c.
it.each([
  [
    'grey',
    { L: 50, a: 0, b: 0, ...d50 },
    [118.91, 118.91, 118.91],
    '#777777',
    [118.15, 118.15, 118.15],
    [0.569, 0, 0],
  ],
  [
    'yellow',
    { L: 72.97, a: 7.86, b: 66.58, ...d50 },
    [215.94, 172.33, 43.62],
    '#d8ac2c',
    [203.49, 170.81, 59.55],
    [0.7644, 0.0037, 0.1442],
  ],
  [
    'teal',
    { L: 42.284, a: -19.413, b: -10.042, ...d50 },
    [46.35, 109.25, 115.68],
    '#2e6d74',
    [72.85, 108.81, 114.77],
    [0.4975, -0.0589, -0.0268],
  ],
  [
    'red, D65 and 10°',
    { L: 52.3, a: 41.2, b: 18.7, ...d65 },
    [195.68, 93.33, 94.91],
    '#c45d5f',
    [172.77, 93.57, 95.01],
    [0.6045, 0.1228, 0.0467],
  ],
  [
    'green, D65 and 10°',
    { L: 70, a: -35, b: 40, ...d65 },
    [128.79, 186.3, 95.36],
    '#81ba5f',
    [146.78, 184.84, 101.16],
    [0.7292, -0.0967, 0.0963],
  ],
])('shows %s', (_, values, srgb, hex, adobe, ok) => {
  const lab = new Lab(values);
  const { r, g, b } = lab.toRGB();
  expect([r, g, b]).toEqual(srgb.map((value) => expect.closeTo(value, 1)));
  expect(lab.hex()).toBe(hex);
  const adobeRgb = lab.toRGB('adobe_rgb');
  expect([adobeRgb.r, adobeRgb.g, adobeRgb.b]).toEqual(adobe.map((value) => expect.closeTo(value, 1)));
  const okLab = lab.toOKLab();
  expect([okLab.L, okLab.a, okLab.b]).toEqual(ok.map((value) => expect.closeTo(value, 3)));
});

// Lab itself has no limits, so clipping shows only in the screen colour. Values left out are 0.
it.each([
  ['above white', { L: 105 }, '#ffffff'],
  ['below black', { L: -3 }, '#000000'],
  ['far outside of every screen', { L: 50, a: 5000, b: -5000 }, '#0000ff'],
])('clips what lies %s', (_, values, hex) => {
  expect(new Lab(values).hex()).toBe(hex);
});

// The d50 fields keep their numbers under D65, as they are not adapted. Text that is a number is
// read as one, while other text and null become 0.
it.each([
  ['device form', { L: 1, a: 2, b: 3, illuminant: 'D65', observer: '10°' }, [1, 2, 3], d65],
  ['library form, under its own conditions', { d50L: 1, d50a: 2, d50b: 3, ...d65 }, [1, 2, 3], d65],
  ['form without conditions', { L: 1, a: 2, b: 3 }, [1, 2, 3], d50],
  ['texts and broken numbers', { L: '1', a: 'x', b: null }, [1, 0, 0], d50],
  ['nothing', undefined, [0, 0, 0], d50],
])('reads the %s', (_, json, [L, a, b], conditions) => {
  expect(Lab.fromJSON(json).toJSON()).toEqual({ L, a, b, ...conditions });
});

it('adapts to another illuminant and keeps the observer', () => {
  const adapted = new Lab({ L: 72.97, a: 7.88, b: 66.58 }).toIlluminant('D65');
  expect(`${adapted}`).toBe('72.50, 4.09, 66.70 (D65/2°)');
  // The way back to D50 restores the first value, so adapting loses nothing but rounding.
  expect(adapted.toIlluminant('D50').a).toBeCloseTo(7.88, 6);
});

it('turns hues past 360 degrees', () => {
  // 350 + 30 = 380, which comes back as 20.
  const turned = Lab.fromLCH({ L: 60, c: 20, h: 350, ...d65 }).rotateHue(30);
  expect(turned.toLCH()).toEqual({ L: 60, c: expect.closeTo(20), h: expect.closeTo(20), ...d65 });
});

it('finds the Lab of a screen colour', () => {
  const red = [54.29, 80.81, 69.89].map((value) => expect.closeTo(value, 1)); // as in CSS Color 4
  expect(Lab.fromHex('#ff0000')).toMatchObject({ L: red[0], a: red[1], b: red[2], ...d50 });
  expect(Lab.fromHex('#d8ac2c').hex()).toBe('#d8ac2c');
  // The colour is random, so only the form of its text can be checked.
  expect(Lab.random().hex()).toMatch(/^#[0-9a-f]{6}$/);
});

it('gives the share of light that comes back', () => {
  // L = 50 gives 100 · (66 / 116)³ = 18.42. L = 110 lies above white and is cut to exactly 100.
  expect([0, 50, 100, 110].map((L) => new Lab({ L }).lightReflectanceValue())).toEqual([
    0,
    expect.closeTo(18.42),
    expect.closeTo(100),
    100,
  ]);
});

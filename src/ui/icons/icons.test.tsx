/*
 * Checks the battery's pictures and colors around their limits, and which drawing an instrument
 * gets in different editions.
 */
import { render, screen } from '@testing-library/react-native';
import { Devices, Icons } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Battery } from './Battery';
import { ColorSensorSource } from './ColorSensorSource';

// Also puts back the theme properties that the tests replace, so no edition leaks into the next
// test.
afterEach(() => jest.restoreAllMocks());

it.each([
  [4.9, '#e20000', Icons.battery0],
  [5, '#e2b000', Icons.battery0],
  [12.5, '#e2b000', Icons.battery0],
  [14.9, '#e2b000', Icons.battery25],
  [15, '#6cb245', Icons.battery25],
  [37.6, '#6cb245', Icons.battery50],
  [87.5, '#6cb245', Icons.battery75],
  [87.6, '#6cb245', Icons.battery100],
])('battery at %s percent', async (batteryLevel, color, picture) => {
  await render(<Battery batteryLevel={batteryLevel} />);
  // Found by its host type, as the picture has no text or label to look for.
  const [image] = screen.container.queryAll(({ type }) => type === 'Image');
  expect(image.props).toMatchObject({ source: picture, tintColor: color });
});

const { brantixLine } = Icons;
const { colorZephor, cz1v2, vandrelMatchProLine } = Devices;

// Each known instrument is paired with a default hardware whose fallback drawing differs, so a
// match that failed would show.
it.each([
  ['a model number', '16.2', 'brantix', vandrelMatchProLine],
  ['a device type', 'cz1v2', 'brantix', cz1v2],
  ['a type without models', 'brantix_print', 'zephor', brantixLine],
  ['nothing: the default hardware', undefined, 'color_zephor_2', vandrelMatchProLine],
  ['unknown', '99.9', 'brantix', brantixLine],
  ['unknown in other editions', '99.9', 'color_zephor_2', colorZephor],
] as const)('drawing for %s', (_, type, defaultHardware, picture) => {
  // Copies the options and changes the default hardware alone; the rest of the theme stays real.
  jest.replaceProperty(themeProvider, 'options', { ...themeProvider.options, defaultHardware });
  expect(ColorSensorSource(type)).toBe(picture);
});

// Passes null, which the parameter's default doesn't replace, so the edition's own branch is
// reached.
it('has a drawing of its own for no instrument in the Pelmont edition', () => {
  jest.replaceProperty(themeManager, 'isPelmont', true);
  expect(ColorSensorSource(null)).toBe(vandrelMatchProLine);
});

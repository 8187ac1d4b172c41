/*
 * Draws the indicator and checks the size of its SVG, and the place and color of its marker.
 */
import { render, screen } from '@testing-library/react-native';
import { AccuracyIndicator } from './AccuracyIndicator';

// Four segments are 4 * 100 + 3 * 4 = 412 wide; three are 308, where a circle of radius 14.5 stops
// at 293.5.
it.each([
  ['four segments', 2.5, { asColorMatch: true, asQC: true }, 412, 200, 0xffeaca2a],
  ['three segments end in green', 0, { asQC: true }, 308, 293.5, 0xff91ea2a],
])('%s', async (_, deltaE, mode, vbWidth, cx, color) => {
  await render(<AccuracyIndicator deltaE={deltaE} {...mode} />);
  const propsOf = (name: string) => screen.container.queryAll(({ type }) => type === name)[0].props;
  expect(propsOf('RNSVGSvgView')).toMatchObject({ vbWidth, vbHeight: 31 });
  expect(propsOf('RNSVGCircle')).toMatchObject({ cx, fill: { payload: color } });
});

/*
 * Renders the lightness bar and checks the top edge of the sample's square, both where it follows
 * the lightness and where it is held inside the bar.
 */
import { render, screen } from '@testing-library/react-native';
import { Lab } from '@/color-science/Lab';
import { LabPlotHelper } from './LabPlotHelper';
import { LightPlot } from './LightPlot';

it.each([
  ['at its lightness', 52.3, 75.8],
  ['within the bar when it is far lighter', 99, 42],
  ['within the bar when it is far darker', 1, 424],
])('shows the sample %s', async (_, L, top) => {
  await render(<LightPlot helper={new LabPlotHelper(new Lab({ L: 50 }), new Lab({ L }))} />);
  // The square is drawn after the three rectangles of the bar, so it is the last one.
  const sample = screen.container.queryAll(({ type }) => type === 'RNSVGRect').at(-1);
  expect(sample?.props.y).toBeCloseTo(top, 1);
});

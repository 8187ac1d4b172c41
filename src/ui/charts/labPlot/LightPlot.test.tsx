import { render, screen } from '@testing-library/react-native';
import { Rect } from 'react-native-svg';
import { Lab } from '@/color-science/Lab';
import { LabPlotHelper } from './LabPlotHelper';
import { LightPlot } from './LightPlot';

it.each([
  ['at its lightness', 52.3, 75.8],
  ['within the bar when it is far lighter', 99, 42],
  ['within the bar when it is far darker', 1, 424],
])('shows the sample %s', (_, L, top) => {
  render(<LightPlot helper={new LabPlotHelper(new Lab({ L: 50 }), new Lab({ L }))} />);
  expect(screen.UNSAFE_getAllByType(Rect).at(-1)?.props.y).toBeCloseTo(top, 1);
});

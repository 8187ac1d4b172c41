import { render, screen } from '@testing-library/react-native';
import Svg, { Circle } from 'react-native-svg';
import { AccuracyIndicator } from './AccuracyIndicator';

it.each([
  ['four segments', 2.5, { asColorMatch: true, asQC: true }, '0 0 412 31', 200, '#EACA2A'],
  ['three segments end in green', 0, { asQC: true }, '0 0 308 31', 293.5, '#91EA2A'],
])('%s', (_, deltaE, mode, viewBox, cx, fill) => {
  render(<AccuracyIndicator deltaE={deltaE} {...mode} />);
  expect(screen.UNSAFE_getByType(Svg).props.viewBox).toBe(viewBox);
  expect(screen.UNSAFE_getByType(Circle).props).toMatchObject({ cx, fill });
});

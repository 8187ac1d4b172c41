/*
 * Draws a question mark on a 4:3 ground, so a 24 by 24 box shows it only 18 high, centred.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const QuestionIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 54.187 40.64" {...props}>
    <Path
      fill="#000"
      fillRule="nonzero"
      d="M17.6 13a9.5 9.5 0 1 1 13.1 8.8c-1 .4-1.5 1-1.5 2V26H25v-2.4c0-2.6 1.6-4.7 4.1-5.7a5.3 5.3 0 1 0-7.3-4.9zM27.1 29.3a2.7 2.7 0 1 1 0 5.4 2.7 2.7 0 0 1 0-5.4z"
    />
  </Svg>
);

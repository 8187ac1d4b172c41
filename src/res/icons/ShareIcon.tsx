/*
 * Draws three linked rings in the caller's `color`; the two bars are a separate path, because
 * their ends lie on the rings and even-odd within one path would empty the overlaps.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

export const ShareIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 300 300" {...props}>
    <Path
      fill="currentColor"
      fillRule="evenodd"
      d="M228 20a42 42 0 1 0 0 84 42 42 0 0 0 0-84zm0 22a20 20 0 1 1 0 40 20 20 0 0 1 0-40zM72 108a42 42 0 1 0 0 84 42 42 0 0 0 0-84zm0 22a20 20 0 1 1 0 40 20 20 0 0 1 0-40zM228 196a42 42 0 1 0 0 84 42 42 0 0 0 0-84zm0 22a20 20 0 1 1 0 40 20 20 0 0 1 0-40z"
    />
    <Path
      fill="currentColor"
      fillRule="evenodd"
      d="M104.4 144.4l102-57.6-10.8-19.2-102 57.6zM104.4 155.6l102 57.6-10.8 19.2-102-57.6z"
    />
  </Svg>
);

/** The Quillet colors. Red, yellow and green mark failure, warning and success in every edition. */
export const brantixColorDefs = {
  almostBlack: '#161616',
  darkGrey: '#232323',
  grey: '#343434',
  lightGrey: '#909090',
  almostWhite: '#CCCCCC',
  gold: '#F4B223',
  white: '#FFFFFF',
  blue: '#3D7DB7',
  green: '#6cb245',
  red: '#e20000',
  yellow: '#e2b000',
};

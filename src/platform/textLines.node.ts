export { textLines } from './textLines.native';

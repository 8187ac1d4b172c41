export { textLines } from './index.native';

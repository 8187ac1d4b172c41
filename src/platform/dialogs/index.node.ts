export { dialogs } from './index.web';

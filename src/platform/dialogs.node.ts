export { dialogs } from './dialogs.web';

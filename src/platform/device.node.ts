export { device } from './device.web';

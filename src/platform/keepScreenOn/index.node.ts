export { useKeepScreenOn } from './index.web';

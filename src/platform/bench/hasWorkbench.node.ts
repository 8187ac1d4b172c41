export { hasWorkbench } from './hasWorkbench.web';

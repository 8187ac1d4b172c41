export { hostModule } from './hostModule.web';

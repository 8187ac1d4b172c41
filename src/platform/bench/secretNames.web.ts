export { sealedNames as secretNames } from '../secure/sealedStore.web';

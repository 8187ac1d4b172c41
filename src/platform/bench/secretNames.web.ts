export { sealedNames as secretNames } from '../storage/sealedStore.web';

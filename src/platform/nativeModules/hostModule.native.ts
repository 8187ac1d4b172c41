import { NativeEventEmitter, NativeModules } from 'react-native';

type NativeModule = NonNullable<ConstructorParameters<typeof NativeEventEmitter>[0]>;

/** A module that the host application brings along. Its events come through an emitter of the toolkit. */
export function hostModule<Module extends object>(name: string): Module | undefined {
  const module: (Module & NativeModule) | undefined = NativeModules[name];
  if (!module) return undefined;
  return new Proxy(module, {
    get: (target, key) =>
      key === 'addListener'
        ? (event: string, listener: (payload: unknown) => void) =>
            new NativeEventEmitter(target).addListener(event, listener)
        : Reflect.get(target, key),
  });
}

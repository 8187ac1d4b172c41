/*
 * Wraps a module so that, in bench builds, its calls, answers, failures and events reach the call
 * log. `observed` subscribes to the listed events first, then returns a proxy whose methods run
 * through `observeCall`. Outside bench builds the module comes back untouched.
 */
import { recordAnswer, recordCall, recordEvent, recordFailure } from '../bench/callLog';
import { takeCallFault } from '../bench/faults';
import { isBenchBuild } from '../bench/isBenchBuild';
import { toError } from '../simulator/failures';

type Call = (...args: unknown[]) => unknown;

interface EventSource {
  addListener(name: string, listener: (payload: unknown) => void): { remove(): void };
}

/** Every event, whether the app listens or not. */
const events: Partial<Record<string, string[]>> = {
  Colorimeter: [
    'didDiscoverPeripheral',
    'didPeripheralConnect',
    'didPeripheralDisconnect',
    'connectionDidChangeState',
    'didError',
    'didPressButton',
  ],
  QuilletColor: ['productDownloadDidUpdate'],
};

/**
 * Spreading copies an error's own enumerable fields, but `message` isn't one of them and must be
 * added by name.
 */
const describeError = (error: unknown) =>
  error instanceof Error ? { ...error, message: error.message } : { message: String(error) };

const observeCall =
  (module: string, name: string, call: Call): Call =>
  (...args) => {
    const id = recordCall(module, name, args);
    const fault = takeCallFault(module, name);
    // An ordered fault replaces the call: the module's method doesn't run and the caller gets a
    // rejected promise.
    const answer = fault ? Promise.reject(toError(fault)) : call(...args);
    // The caller still gets the original promise and has to handle its failure. An answer that is
    // no promise leaves just the call in the log.
    if (answer instanceof Promise) {
      answer.then(
        (value) => recordAnswer(id, module, name, value),
        (error) => recordFailure(id, module, name, describeError(error)),
      );
    }
    return answer;
  };

/** In builds with the bench a module's calls stand in its log and fail when it says so. */
export function observed<Module extends object>(moduleName: string, module: Module): Module {
  if (!isBenchBuild) return module;
  for (const event of events[moduleName] ?? []) {
    (module as EventSource).addListener(event, (payload) => recordEvent(moduleName, event, payload));
  }
  return new Proxy(module, {
    get(target, name) {
      const member = Reflect.get(target, name);
      const isCall = typeof member === 'function' && typeof name === 'string' && name !== 'addListener';
      // Bound to the module itself, so calls it makes through `this` bypass the proxy and aren't
      // logged.
      return isCall ? observeCall(moduleName, name, member.bind(target)) : member;
    },
  });
}

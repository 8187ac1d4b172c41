import { servicesForTests } from '../../../../services/testing/servicesForTests';

/** The services for the phones of one test file. Passes run when a test asks for them. */
export function servicesForPhones() {
  beforeEach(() => {
    jest.useFakeTimers({ doNotFake: ['Date', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance'] });
  });
  return servicesForTests();
}

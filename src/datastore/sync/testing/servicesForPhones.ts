import { appHeaders, post } from '../../../../services/testing/client';
import { startTestServices, type TestServices } from '../../../../services/testing/startTestServices';

/** The services for the phones of one test file, as new before each test. Passes run when a test asks for them. */
export function servicesForPhones() {
  let services: TestServices;
  const test = (path: string) => `${services.url}/_test/${path}`;
  beforeAll(async () => {
    services = await startTestServices();
  });
  afterAll(() => services.close());
  beforeEach(async () => {
    jest.useFakeTimers({ doNotFake: ['Date', 'setImmediate', 'nextTick', 'queueMicrotask', 'performance'] });
    await post(test('reset'), appHeaders());
  });
  return {
    get url() {
      return services.url;
    },
    /** An address of the interface that only tests use. */
    test,
  };
}

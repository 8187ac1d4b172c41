import { appHeaders, post } from './client';
import { startTestServices, type TestServices } from './startTestServices';

/** The services for the tests of one file, as new before each. */
export function servicesForTests() {
  let services: TestServices;
  const test = (path: string) => `${services.url}/_test/${path}`;
  beforeAll(async () => {
    services = await startTestServices();
  });
  afterAll(() => services.close());
  beforeEach(async () => {
    await post(test('reset'), appHeaders());
  });
  return {
    get url() {
      return services.url;
    },
    copyData: () => services.copyData(),
    restart: (...args: Parameters<TestServices['restart']>) => services.restart(...args),
    /** An address of the interface that only tests use. */
    test,
  };
}

import sharp from 'sharp';
import { get } from '../testing/client';
import { startTestServices, type TestServices } from '../testing/startTestServices';

let services: TestServices;
const load = (path: string) => get(services.url + path);

beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

it('has a logo of every brand but one', async () => {
  const { status, bytes } = await load('/logos/v1/A%26B%20Paints.png');
  expect([status, (await sharp(bytes).metadata()).format]).toEqual([200, 'png']);
  expect((await load('/logos/v1/Alpha.png')).bytes).not.toEqual(bytes);
  expect((await load('/logos/v1/Kappa.png')).status).toBe(404);
});

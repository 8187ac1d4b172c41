import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { themeProvider } from '@/theme/themeManager';
import { extractPelmontQRData } from './formulationCode';

provideTestEnvironment();

const id = '0f0e0d0c-0b0a-4900-8800-000000000001';

const scanOf = (batch: string, extra_data: object = {}) =>
  new Scan({
    colorReading: ColorReading.fromJSON({
      batched_curves: [{ batch, curve: { curve: [0.2802, 1.04], start: 400, step: 10 } }],
      gloss: { gloss: 0.04 },
      extra_data: { scan_uuid: id, ...extra_data },
    }),
  });

const answerWith = (answer: Response | Error) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  });

beforeEach(() =>
  jest.replaceProperty(themeProvider, 'options', { ...themeProvider.options, enableFormulations: true }),
);
afterEach(() => jest.restoreAllMocks());

it('takes the first item that can be mixed', async () => {
  const items = [scanOf('cz2-2'), scanOf('po-2', { color_name: 'Sun' })];
  const { qrString } = await extractPelmontQRData(items);
  expect(qrString).toMatch(
    /^ColorName: Sun, Curve: \[28\.02000,104\.00000\], GU60: \[4\.0\], ID: \[[\w-]{22}\], Signature: \[v0\..{44}\]$/,
  );
  await expect(extractPelmontQRData(items.slice(0, 1))).rejects.toThrow('curve is required');
});

it.each([
  ['the new signature', {}, Response.json({ signature: 'v1.new' }), 'v1.new', 'v1.new'],
  [
    'the old one when the partner refuses',
    { sig: 'v0.old' },
    new Response('', { status: 401 }),
    'v0.old',
    null,
  ],
  ['the old one without a network', { sig: 'v0.old' }, new Error('No network'), 'v0.old', null],
])('shows %s', async (_, extraData, answer, shown, signature) => {
  answerWith(answer);
  const result = await extractPelmontQRData([scanOf('po-2', extraData)], { use_online_sig: true });
  expect(result).toMatchObject({ didUpdateSignature: true, signature });
  expect(result.qrString).toContain(`Signature: [${shown}]`);
});

it("asks for no signature when the scan has the partner's", async () => {
  const ask = answerWith(new Error('Not needed'));
  const scan = scanOf('po-2', { sigv1: 'v1.kept' });
  const result = await extractPelmontQRData([scan], { override_name: '[Wall]', use_online_sig: true });
  expect(result).toMatchObject({ didUpdateSignature: false, signature: null });
  expect(result.qrString).toMatch(/^ColorName: \[Wall\].*Signature: \[v1\.kept\]$/);
  expect(ask).not.toHaveBeenCalled();
});

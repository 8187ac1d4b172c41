import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { greyScan } from '@/export/testing/records';
import { themeManager } from '@/theme/themeManager';
import { extractPelmontQRData } from './formulationCode';

joinApp();
provideTestEnvironment();
beforeEach(() => void jest.replaceProperty(themeManager, 'isPelmont', true));
afterEach(() => jest.restoreAllMocks());

const uuid = '11111111-2222-4333-8444-555555555555';
const codeOf = (reflectance: number, extra_data: object, batch = 'po-2') =>
  extractPelmontQRData(
    greyScan(reflectance, uuid, {
      batched_curves: [{ batch, curve: { start: 400, step: 10, curve: Array(31).fill(reflectance) } }],
      extra_data: { scan_uuid: uuid, ...extra_data },
    }),
  );

const percents = Array(31).fill('28.02000').join(',');

it.each([
  ['fractions', 0.2802],
  ['percents', 28.02],
])('writes %s as percents, with a signature of its own', (_, reflectance) => {
  const text = codeOf(reflectance, { color_name: 'x'.repeat(60) });
  const start = `ColorName: ${'x'.repeat(50)}, Curve: [${percents}], GU60: [], ID: [ERERESIiQzOERFVVVVVVVQ], `;
  expect(text.slice(0, start.length)).toBe(start);
  expect(text.slice(start.length)).toMatch(/^Signature: \[v0\.[\w+/]{43}=\]$/);
});

it('keeps the signature of the partner', () => {
  expect(codeOf(0.5, { sig: 'old', sigv1: 'v1.abc' })).toContain('ColorName: [Custom Scan], ');
  expect(codeOf(0.5, { sig: 'old', sigv1: 'v1.abc' })).toMatch(/, Signature: \[v1\.abc\]$/);
});

it('needs a curve that the partner can mix by', () => {
  expect(() => codeOf(0.5, {}, 'bx1-1')).toThrow('curve is required');
});

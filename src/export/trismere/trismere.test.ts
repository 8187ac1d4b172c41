/*
 * Checks the table of spectral curves, the mail body of an order and the alert that follows the
 * export. The first tests call the builders directly, with one scan that has a curve and one
 * picture that has none. The last one runs the whole export with the upload and the mail call
 * replaced, and tells the outcomes apart by the title of the alert.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { initTranslations } from '@/i18n/translate';
import { dialogs } from '@/platform/dialogs';
import { greyScan } from '../testing/records';
import { exportPaletteForTrismere } from './exportPaletteForTrismere';
import { buildTrismereExportEmailBody } from './orderEmail';
import { buildTrismereTable, formatDateTimeForTrismere } from './spectralTable';

initTranslations();
joinApp();
provideTestEnvironment();

/** As the firm's instrument sees it. */
function scanned(itemName: string, locallyCreatedAt: Date): PaletteItem {
  const scan = greyScan(0.5, 's1', { batch: 'km-2' });
  return Object.assign(PaletteItem.fromScan({ scan }), {
    itemName,
    locallyCreatedAt: locallyCreatedAt.toISOString(),
  });
}
/**
 * A tab left in the name would shift the later columns, and five minutes past midnight tries the
 * hour that a twelve-hour clock writes as 12.
 */
const wall = scanned('Wall\tnorth', new Date(2024, 1, 3, 0, 5, 9));
const photo = PaletteItem.fromLocalImage({ uri: 'file:///a.jpg' });

it('lists the curves of a folder without its pictures', () => {
  const [headers, row, end, ...rest] = buildTrismereTable([photo, wall])?.split('\n') ?? [];
  expect(headers).toMatch(/^Name\tAlt Name\tSystem\tDate\tTime\tSensor\tStatus\t360\t370\t.*\t740\t750$/);
  // Forty columns run from 360 to 750 in steps of 10. The 31 values of 50 come from the grey scan
  // of 0.5 and cover 400 to 700; the 4 columns before and the 5 after hold 0.0.
  const values = [...Array(4).fill('0.0'), ...Array(31).fill('50'), ...Array(5).fill('0.0')];
  expect(row.split('\t')).toEqual(
    ['Wall north', '', '', '02/03/2024', '12:05:09 AM', '136', 'CRIISS'].concat(values),
  );
  // The text ends with a line break, so splitting leaves one empty piece, and the picture adds no
  // row.
  expect([end, rest]).toEqual(['', []]);
});

// One colour without a curve voids the whole table, even beside a scan that has one, whereas a
// picture is merely left out.
it.each([
  ['nothing but pictures', [photo]],
  ['a colour without a curve', [wall, new PaletteItem({ webColor: { L: 50, a: 0, b: 0 } })]],
])('refuses %s', (_, items) => expect(buildTrismereTable(items)).toBeUndefined());

it('counts twelve hours', () => {
  expect(formatDateTimeForTrismere(new Date(2024, 11, 31, 13, 0, 0).toISOString())).toEqual({
    date: '12/31/2024',
    time: '01:00:00 PM',
  });
});

it('writes the order with what is known, and nothing of the user as markup', () => {
  const order = {
    customerNumber: '12345',
    lines: [{ color: 'Tan', quantity: '5 Gallon' } as const],
    purchaseOrder: '<b>7</b>',
  };
  expect(buildTrismereExportEmailBody(order, { tableUrl: 'https://files.test/a', system: 'iOS 18' })).toBe(
    [
      'Customer Account Number: 12345',
      '<br/>PO#: &lt;b&gt;7&lt;/b&gt;',
      '<br/><br/>',
      '<br/>Color: Tan',
      '<br/>Quantity: 5 Gallon<br/>',
      '<br/><br/>CyberChrome OnColor TSV: <a href="https://files.test/a?response-content-disposition=attachment">Download</a>',
      '<br/>OS: iOS 18',
    ].join('\n'),
  );
});

it('says that an order may have arrived whose mail stays without an answer', async () => {
  CurrentUser.active_subscription = { id: 7, package_id: 70, package_name: 'Paints' };
  globalThis.fetch = async () => Response.json({ imageURL: 'https://files.test/a' });
  const sendEmail = jest.spyOn(cas, 'sendEmail').mockResolvedValue({});
  const alert = jest.spyOn(dialogs, 'alert').mockReturnValue();
  async function order() {
    await exportPaletteForTrismere([wall], { customerNumber: '12345', lines: [] });
    const [title, , buttons] = alert.mock.lastCall ?? [];
    buttons?.[0].onPress?.();
    return title;
  }
  // A TypeError, as fetch throws when no reply comes, leaves open whether the mail went out; a
  // RequestFailure with 500 is an answer, so the export counts as failed. Each rejection holds for
  // one call, and the third order gets the resolved default.
  sendEmail.mockRejectedValueOnce(new TypeError('Network request failed'));
  expect(await order()).toBe('No Answer');
  sendEmail.mockRejectedValueOnce(new RequestFailure(500));
  expect(await order()).toBe('Export failed');
  expect(await order()).toBe('Order Sent');
});

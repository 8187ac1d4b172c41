import { host } from '@/platform/host';
import { StoreInfo } from './StoreInfo';

const store = (json: object) => StoreInfo.fromJSON(json);
const at = (place: object) => store({ googleGeo: [place] });

it.each([
  ['DAYTON-OAKWOOD', 'Dayton • Oakwood', 'Oakwood'],
  ['KETTERING', 'Kettering', 'Kettering'],
  ['DAYTON-HUBER HEIGHTS-NORTH', 'Dayton • Huber Heights-north', 'Huber Heights-north'],
])('%s', (storeName, name, shortName) => {
  expect(store({ storeName })).toMatchObject({ name, shortName });
});

it.each([
  ['(937)555-0140', '(937) 555-0140', 'tel:9375550140'],
  ['(937) 555-0140 ', '(937) 555-0140', 'tel:9375550140'],
  ['', '', undefined],
])('phone number "%s"', (phoneNum, formattedPhoneNumber, telephoneURL) => {
  expect(store({ phoneNum })).toMatchObject({ formattedPhoneNumber, telephoneURL });
});

it('leads to the whole address', () => {
  const shop = at({ formattedAddress: '75 Garden Ct #4, Dayton, USA', extra: { googlePlaceId: 'p1' } });
  jest.replaceProperty(host, 'os', 'android');
  expect(shop.mapsURL).toBe(
    'https://www.google.com/maps/dir/?api=1&destination=Pelmont-Oster%20Paint%20Store,75%20Garden%20Ct%20%234,%20Dayton,%20USA&destination_place_id=p1',
  );
  jest.replaceProperty(host, 'os', 'ios');
  expect(new URL(shop.mapsURL ?? '').searchParams.get('daddr')).toBe(
    'Pelmont-Oster Paint Store,75 Garden Ct #4, Dayton, USA',
  );
  expect(shop.shortFormattedAddress).toBe('75 Garden Ct #4, Dayton');
});

it('measures distances, from nowhere too', () => {
  const dayton = at({ latitude: 39.76, longitude: -84.19 });
  const columbus = { lat: 39.96, lon: -83 };
  expect(dayton.distanceFrom({ lat: 39.76, lon: -84.19 })).toBe(0);
  expect(dayton.distanceFrom(columbus)).toBeCloseTo(64.6, 0);
  expect(dayton.distanceFrom({ ...columbus, unit: 'K' })).toBeCloseTo(104, 0);
  expect(store({}).distanceFrom(columbus)).toBeUndefined();
});

it('keeps what else the service says, but no value that it works out itself', () => {
  expect(store({ hours: '8-17', name: 'x', storeNumber: 9123 })).toMatchObject({
    ...{ hours: '8-17', name: '', id: '9123' },
  });
});

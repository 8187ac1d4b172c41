/*
 * Checks what StoreInfo makes of the service's records: names, phone numbers, map links, distances
 * and unknown fields. Each case passes only the fields it needs and relies on fromJSON to fill in
 * the rest.
 */
import { host } from '@/platform/host';
import { StoreInfo } from './StoreInfo';

const store = (json: object) => StoreInfo.fromJSON(json);
/**
 * Puts the place first in googleGeo, the one entry that StoreInfo reads.
 */
const at = (place: object) => store({ googleGeo: [place] });

// Only the first hyphen parts town and store; a later one stays within the name.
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

it.each(['android', 'ios'] as const)('leads to the whole address on %s', (os) => {
  jest.replaceProperty(host, 'os', os);
  // Holds characters that mean something in a URL, so the address survives only if it was encoded
  // as a whole.
  const formattedAddress = '75 Garden Ct #4+5, C/O A&B=C?, Dayton, USA';
  const shop = at({ formattedAddress, extra: { googlePlaceId: 'p1' } });
  const parameters = new URL(shop.mapsURL ?? '').searchParams;
  expect(parameters.get(os === 'ios' ? 'daddr' : 'destination')).toBe(
    `Pelmont-Oster Paint Store,${formattedAddress}`,
  );
  expect(parameters.get('destination_place_id')).toBe(os === 'ios' ? null : 'p1');
  expect(shop.shortFormattedAddress).toBe('75 Garden Ct #4+5, C/O A&B=C?, Dayton');
});

it('measures distances, from nowhere too', () => {
  const dayton = at({ latitude: 39.76, longitude: -84.19 });
  const columbus = { lat: 39.96, lon: -83 };
  expect(dayton.distanceFrom({ lat: 39.76, lon: -84.19 })).toBe(0);
  // About 0.2 degrees north and 1.19 degrees east, which is 64.6 miles or 104 kilometres;
  // precision 0 allows half a unit either way.
  expect(dayton.distanceFrom(columbus)).toBeCloseTo(64.6, 0);
  expect(dayton.distanceFrom({ ...columbus, unit: 'K' })).toBeCloseTo(104, 0);
  expect(store({}).distanceFrom(columbus)).toBeUndefined();
});

// A name in the record would collide with the getter and is dropped, while hours is copied as it
// came.
it('keeps what else the service says, but no value that it works out itself', () => {
  expect(store({ hours: '8-17', name: 'x', storeNumber: 9123 })).toMatchObject({
    hours: '8-17',
    name: '',
    id: '9123',
  });
});

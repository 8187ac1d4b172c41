/*
 * Builds a list of 25 invented paint stores from a table of five towns. Each row of a town becomes
 * a search position, lowercase search terms and a record with number, name, phone and, with one
 * exception, a place. Store numbers, phone endings and positions are all computed from a row's
 * index, so the order of towns and rows is part of the data. The first town takes its coordinates
 * from the shared settings, so its stores move with them.
 */
import build from '../settings.development.json';

interface Position {
  latitude: number;
  longitude: number;
}

/** Name, street and zip code. */
type StoreEntry = readonly [name: string, street: string, zip: string];

interface Town extends Position {
  city: string;
  state: string;
  areaCode: string;
  stores: readonly StoreEntry[];
}

/**
 * Add new towns and rows at the end: inserting one earlier renumbers those after it, and can move
 * the two special numbers below to other stores.
 */
const towns: readonly Town[] = [
  {
    city: 'Dayton',
    state: 'OH',
    ...build.storeFinderPosition,
    areaCode: '937',
    stores: [
      ['DAYTON-OAKWOOD', '12 Main St', '45402'],
      ['DAYTON-HUBER HEIGHTS-NORTH', '480 Mill Rd', '45424'],
      ['KETTERING', '2200 Lake Ave', '45429'],
      ['DAYTON-BELMONT', '75 Garden Ct #4', '45410'],
      ['DAYTON-RIVERSIDE', '901 Harbor Way', '45431'],
    ],
  },
  {
    city: 'Cincinnati',
    state: 'OH',
    latitude: 39.1,
    longitude: -84.51,
    areaCode: '513',
    stores: [
      ['CINCINNATI-DOWNTOWN', '31 Canal St', '45202'],
      ['CINCINNATI-NORTHSIDE', '1608 Orchard St', '45223'],
      ['CINCINNATI-HYDE PARK', '77 Station Ave', '45208'],
      ['CINCINNATI-WESTWOOD', '3450 Hill Rd', '45211'],
      ['CINCINNATI-OAKLEY', '264 Foundry Ln', '45209'],
    ],
  },
  {
    city: 'Columbus',
    state: 'OH',
    latitude: 39.96,
    longitude: -83,
    areaCode: '614',
    stores: [
      ['COLUMBUS-SHORT NORTH', '18 Gallery Row', '43215'],
      ['COLUMBUS-CLINTONVILLE', '2905 Ravine Dr', '43202'],
      ['COLUMBUS-BEXLEY', '610 College Ave', '43209'],
      ['COLUMBUS-FRANKLINTON', '142 Mill St', '43222'],
      ['COLUMBUS-GERMAN VILLAGE', '55 Brick Ln', '43206'],
    ],
  },
  {
    city: 'Indianapolis',
    state: 'IN',
    latitude: 39.77,
    longitude: -86.16,
    areaCode: '317',
    stores: [
      ['INDIANAPOLIS-FOUNTAIN SQUARE', '1041 Prospect Way', '46203'],
      ['INDIANAPOLIS-BROAD RIPPLE', '620 Canal Ave', '46220'],
      ['INDIANAPOLIS-IRVINGTON', '5405 Circle Dr', '46219'],
      ['INDIANAPOLIS-SPEEDWAY', '1500 Track Rd', '46224'],
      ['INDIANAPOLIS-MERIDIAN', '38 Monument St', '46204'],
    ],
  },
  {
    city: 'Louisville',
    state: 'KY',
    latitude: 38.25,
    longitude: -85.76,
    areaCode: '502',
    stores: [
      ['LOUISVILLE-HIGHLANDS', '1205 Garden Row', '40204'],
      ['LOUISVILLE-NULU', '730 Market Ln', '40202'],
      ['LOUISVILLE-CRESCENT HILL', '2810 Reservoir Ave', '40206'],
      ['LOUISVILLE-SHIVELY', '4109 Station Rd', '40216'],
      ['LOUISVILLE-SAINT MATTHEWS', '3901 Willow Ave', '40207'],
    ],
  },
];

/** The stores of a town lie around it, each one further out. */
const around = ({ latitude, longitude }: Position, index: number): Position => ({
  latitude: latitude + 0.025 * index * Math.cos(index * 2.4),
  longitude: longitude + 0.03 * index * Math.sin(index * 2.4),
});

/**
 * The second Dayton row, 9123 + 0 * 100 + 1. Its record has no `googleGeo` key at all.
 */
const withoutPlace = '9124';
const withBlankInPhoneNumber = '9125';

export interface SeedStore {
  position: Position;
  /** What people may search for, in small letters. */
  searchTerms: string[];
  /** As the service lists it. */
  record: object;
}

/** The paint stores of an invented chain; some of their records are as careless as real ones. */
export const stores: readonly SeedStore[] = towns.flatMap((town, townIndex) =>
  town.stores.map(([storeName, street, zip], index) => {
    const { city, state, areaCode } = town;
    const position = around(town, index);
    // Each town has a block of 100 numbers: the third store of Cincinnati gets 9123 + 100 + 2 =
    // 9225. A town with more than 100 stores would run into the numbers of the next.
    const storeNumber = String(9123 + townIndex * 100 + index);
    // Only KETTERING, number 9125, gets "(937) 555-0142"; the others follow the form
    // "(937)555-0140".
    const blank = storeNumber === withBlankInPhoneNumber ? ' ' : '';
    const place = {
      ...position,
      formattedAddress: `${street}, ${city}, ${state} ${zip}, USA`,
      extra: { googlePlaceId: `place-${storeNumber}` },
    };
    // `position` stays outside the record, so that the store without a place can still be located.
    // The terms of the first store are "dayton", "dayton oh" and "45402".
    return {
      position,
      searchTerms: [city, `${city} ${state}`, zip].map((term) => term.toLowerCase()),
      record: {
        storeNumber,
        storeName,
        phoneNum: `(${areaCode})${blank}555-01${40 + index}`,
        ...(storeNumber !== withoutPlace && { googleGeo: [place] }),
      },
    };
  }),
);

/*
 * Wraps one store record of the service and derives from it what the screens show. fromJSON copies
 * the record and forces the four declared fields into their types; the getters then compute names,
 * address, phone link, map link and distance on each access, so nothing derived can go stale.
 * Location data comes from the first entry of googleGeo, and a missing entry leads to empty texts
 * or undefined.
 */
import { type JsonRecord, toList, toNumber, toRecord, toText } from '@/lib/json';
import { host } from '@/platform/host';
import type { Position } from '@/platform/location/types';
import { milesBetween } from './milesBetween';

/**
 * Both name and shortName depend on it: one puts it in, the other splits at it.
 */
const separator = ' • ';
const kilometresPerMile = 1.609344;
const nauticalMilesPerMile = 0.8684;

/**
 * Needs at least seven characters from the first digit to the last, so shorter runs of digits give
 * no phone link.
 */
const phoneNumber = /\+?\(?\d[\d\s().-]{5,}\d/;

/**
 * A word runs up to the next white space, so "HEIGHTS-NORTH" becomes "Heights-north".
 */
const toTitleCase = (text: string) =>
  text.replace(/\w\S*/g, (word) => word[0].toUpperCase() + word.slice(1).toLowerCase());

/** A paint store, as the service lists it; many are written in capitals, and some lack a place or a number. */
export class StoreInfo {
  googleGeo: JsonRecord[] = [];
  storeNumber = '';
  storeName = '';
  phoneNum = '';

  static fromJSON(json: unknown): StoreInfo {
    const record = toRecord(json);
    // Keys that match a getter are left out, as Object.assign would throw on a property without a
    // setter.
    const others = Object.entries(record).filter(([key]) => !(key in StoreInfo.prototype));
    // Later sources win, so the converted fields replace the raw ones copied just before.
    return Object.assign(new StoreInfo(), Object.fromEntries(others), {
      googleGeo: toList(record.googleGeo).map(toRecord),
      storeNumber: toText(record.storeNumber) ?? '',
      storeName: toText(record.storeName) ?? '',
      phoneNum: toText(record.phoneNum) ?? '',
    });
  }

  static fromJSONString = (text: string): StoreInfo => StoreInfo.fromJSON(JSON.parse(text));

  /**
   * The empty record lets the getters read on without checking for a place.
   */
  private get place(): JsonRecord {
    return this.googleGeo[0] ?? {};
  }

  get lat(): number | undefined {
    return toNumber(this.place.latitude);
  }

  get lon(): number | undefined {
    return toNumber(this.place.longitude);
  }

  get coordinate(): Position | undefined {
    const { lat: latitude, lon: longitude } = this;
    // Compares with undefined because 0 is a valid latitude and longitude.
    return latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
  }

  get id(): string {
    return this.storeNumber;
  }

  get name(): string {
    return toTitleCase(this.storeName.replace('-', separator));
  }

  /** Without the town. */
  get shortName(): string {
    // "Dayton • Oakwood" gives "Oakwood"; a name without a separator is kept whole.
    const [first, ...others] = this.name.split(separator);
    return others.length > 0 ? others.join(separator) : first.trim();
  }

  get formattedAddress(): string {
    return toText(this.place.formattedAddress) ?? '';
  }

  get shortFormattedAddress(): string {
    return this.formattedAddress.replace(', USA', '');
  }

  get formattedPhoneNumber(): string {
    return this.phoneNum.replace(/\)\s*/, ') ').trim();
  }

  get telephoneURL(): string | undefined {
    // "(937) 555-0140" becomes "tel:9375550140". Without a match number is undefined, and so is
    // the result.
    const [number] = phoneNumber.exec(this.formattedPhoneNumber) ?? [];
    return number && `tel:${number.replace(/[^\d+]/g, '')}`;
  }

  /** Leads there in the phone's own map app. */
  get mapsURL(): string | undefined {
    if (!this.formattedAddress) return undefined;
    const store = `Pelmont-Oster Paint Store,${this.formattedAddress}`;
    if (host.os === 'ios') {
      return `https://maps.apple.com/?q=name:Pelmont+Oster&daddr=${encodeURIComponent(store)}`;
    }
    const destination = encodeURIComponent(store);
    const placeID = encodeURIComponent(this.placeID ?? '');
    return `https://www.google.com/maps/dir/?api=1&destination=${destination}&destination_place_id=${placeID}`;
  }

  get placeID(): string | undefined {
    return toText(toRecord(this.place.extra).googlePlaceId);
  }

  /** In miles, in kilometres ("K") or in nautical miles ("N"). */
  distanceFrom({ lat, lon, unit }: { lat: number; lon: number; unit?: string }): number | undefined {
    // Undefined rather than 0, which would claim that the store is right here.
    if (!this.coordinate) return undefined;
    const miles = milesBetween(this.coordinate, { latitude: lat, longitude: lon });
    if (unit === 'K') return miles * kilometresPerMile;
    // Any unit other than "K" and "N" gives miles.
    return unit === 'N' ? miles * nauticalMilesPerMile : miles;
  }
}

import { isRecord, type JsonRecord, toList, toRecord } from '@/lib/json';

/** What operators choose from. The service's ids are handed back as they came. */
export interface SelectableRecord {
  id: unknown;
  title: string;
}

/** A reference color, how it is to be measured and how far a print may lie from it; all as the service keeps it. */
export interface ChromaCheckerTrack extends JsonRecord, SelectableRecord {
  id: unknown;
  title: string;
}

/** A printed item. There is always a track for it. */
export interface ChromaCheckerObject extends SelectableRecord {
  tracks: ChromaCheckerTrack[];
}

export interface ChromaCheckerProduct extends SelectableRecord {
  objects: ChromaCheckerObject[];
}

/** What the instruments can do: 45°/0° geometry, M2 light, an opening of 12 mm. */
const accepted: Readonly<Record<string, readonly unknown[]>> = {
  AngleConfiguration: ['Annular', 'Single', 'SingleAngle'],
  GeometryChoice: ['Single', 'SingleAngle'],
  IlluminationAngle: ['45'],
  MeasurementAngle: ['0'],
  MeasurementCondition: ['M2'],
  Aperture: ['12', '12mm', '12 mm'],
  MeasurementType: ['1'],
};

export const isCompliantTrack = (track: JsonRecord): boolean =>
  Object.entries(accepted).every(([field, values]) => values.includes(track[field]));

function toTitle(name: unknown): string {
  if (typeof name !== 'string') throw new Error('The print-quality service sent something without a name');
  return name;
}

const byTitle = (first: SelectableRecord, second: SelectableRecord): number => {
  const [a, b] = [first.title.toLowerCase(), second.title.toLowerCase()];
  if (a === b) return 0;
  return a < b ? -1 : 1;
};

function parseList(text: string): JsonRecord[] {
  const list: unknown = JSON.parse(text);
  if (!Array.isArray(list)) throw new Error('The print-quality service sent no list');
  return list.map(toRecord);
}

export const readProducts = (text: string): SelectableRecord[] =>
  parseList(text)
    .map(({ ProductID, ProductName }) => ({ id: ProductID, title: toTitle(ProductName) }))
    .sort(byTitle);

const readTracks = (tracks: unknown): ChromaCheckerTrack[] =>
  toList(tracks)
    .filter(isRecord)
    .filter(isCompliantTrack)
    .map((track) => ({ ...track, id: track.TrackID, title: toTitle(track.TrackName) }))
    .sort(byTitle);

/** Those that the instruments can measure. */
export const readObjects = (text: string): ChromaCheckerObject[] =>
  parseList(text)
    .map(({ ObjectID, ObjectName, Tracks }) => ({ ObjectID, ObjectName, tracks: readTracks(Tracks) }))
    .filter(({ tracks }) => tracks.length > 0)
    .map(({ ObjectID, ObjectName, tracks }) => ({ id: ObjectID, title: toTitle(ObjectName), tracks }))
    .sort(byTitle);

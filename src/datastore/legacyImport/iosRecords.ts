/*
 * Turns legacy JSON into today's records, with the id and times put in place by `readBase`,
 * directly or through `readComparison`.
 */
import { Scan } from '@/color/Scan';
import type { JsonRecord } from '@/lib/json';
import { Palette } from '../records/Palette';
import { PaletteItem } from '../records/PaletteItem';
import { readBase, readComparison } from './legacyRecords';

export const readPalette = (json: JsonRecord): Palette => new Palette(readBase(json, json._id));
export const readPaletteItem = (json: JsonRecord): PaletteItem => new PaletteItem(readBase(json, json._id));
export const readScan = (json: JsonRecord): Scan => new Scan(readBase(json, json._id));

/**
 * An `_id` of null or undefined gives way to `id`.
 */
export const readInspection = (json: JsonRecord) =>
  readComparison(json, { id: json._id ?? json.id, standard: json.standard, deltaE2000: json.dE2000 });

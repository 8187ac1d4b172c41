/*
 * Turns rows of the earlier Android app into today's records. Values that were stored as JSON text
 * are parsed here, and the shared legacy readers take care of the common fields.
 */
import { Scan } from '@/color/Scan';
import type { JsonRecord } from '@/lib/json';
import { Palette } from '../records/Palette';
import { PaletteItem } from '../records/PaletteItem';
import { readBase, readComparison, toTime } from './legacyRecords';

/**
 * Null or empty text gives undefined. Damaged JSON throws, and the import then skips that one
 * record.
 */
const parse = (text: unknown): unknown => (text ? JSON.parse(String(text)) : undefined);

export const readPalette = (row: JsonRecord): Palette =>
  new Palette({ ...readBase(row, row.Id), lastViewedAt: toTime(row.lastViewedAt) });

export const readPaletteItem = (row: JsonRecord): PaletteItem =>
  new PaletteItem({
    ...readBase(row, row.Id),
    chromaReading: parse(row.chromaReadingJSON),
    image: parse(row.image_json),
    product: parse(row.productJSON),
    webColor: parse(row.web_color_json),
  });

export function readScan(row: JsonRecord): Scan {
  const senseValues = parse(row.senseValuesJSON);
  return new Scan({
    ...readBase(row, row.Id),
    senseValues,
    raw_color: senseValues,
    adjLab: parse(row.adjustedD50JSON),
    unifiedBatchLabs: parse(row.unifiedColors),
    lab: parse(row.d50LabJSON),
  });
}

/**
 * Comparisons come as objects with other field names: reference becomes standard, and de2000
 * becomes deltaE2000.
 */
export const readInspection = (json: JsonRecord) =>
  readComparison(json, { id: json._id, standard: json.reference, deltaE2000: json.de2000 });

/*
 * Makes a table with one row for each colour of the given records, in two steps. The first reads
 * the records into plain rows, and the second turns these rows into headers and texts without
 * touching the records again. The second step needs all rows at once, because a single curve among
 * them decides whether the whole table has reflectance columns.
 */
import { ColorReading } from '@/color/ColorReading';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { attributesText, type ExportedRecord, onOneLine } from '../ExportedRecord';
import type { ExportOpts } from '../ExportOpts';
import { getPropForObject } from '../getPropForObject';
import {
  type CsvDisplayFormat,
  collectColor,
  colorCells,
  colorHeaders,
  conditionsOf,
  displayOf,
  type ExportColorBlock,
  type ExportConditions,
  hasCurve,
  identityCells,
  identityHeaders,
  reflectanceCells,
} from './colorBlock';
import { spreadsheetDateTime } from './spreadsheetDateTime';
import { reflectanceHeaders } from './wavelengths';

/** A table as texts. */
export interface CsvTable {
  headers: string[];
  /**
   * Each row has one cell for each header, in the same order. The cells are not escaped yet.
   */
  rows: string[][];
}

interface ColorRow {
  /** The conditions of its values: a colour without a curve may be known under others than the user has chosen. */
  conditions: ExportConditions;
  datetime: string | number;
  attrs: string;
  notes: string;
  color?: ExportColorBlock;
  displayValues: string[];
}

export interface ColorCsvInput {
  display?: CsvDisplayFormat;
  rows: ColorRow[];
}

/**
 * The order is the priority: the first time that is not empty wins, and the members of the record
 * come before those of its reading.
 */
const timeMembers = ['locallyCreatedAt', 'createdAt', 'created_at'];
const readingTimeMembers = ['created_at', 'locallyCreatedAt'];

function timeOf(record: ExportedRecord): string {
  const times = [
    ...timeMembers.map((name) => getPropForObject(name, record)),
    ...readingTimeMembers.map((name) => getPropForObject(name, record.colorReading)),
  ];
  return times.find((time) => time !== '') ?? '';
}

/** One row for each colour of saved scans, folder items and products. */
export function collectColorCsvInput(
  records: readonly (ExportedRecord | null | undefined)[],
  opts: ExportOpts,
): ColorCsvInput {
  const rows = records.flatMap((record) => {
    // A missing record gives no row at all, not an empty one.
    if (!record) return [];
    const datetime = timeOf(record);
    const attrs = attributesText(record);
    // A record can itself be a reading, and then its own notes are the ones to look at first.
    const reading = record instanceof ColorReading ? record : record.colorReading;
    const notes = onOneLine(reading?.extra_data.notes || getPropForObject('notes', record));
    return record.colors().map((_, index) => {
      const { block, lab, displayValues } = collectColor(new ProductWithSelectedColor(record, index), opts);
      // A Lab names the conditions it really holds for; only without one does the row name those
      // of the options.
      return { conditions: conditionsOf(lab ?? opts), datetime, attrs, notes, color: block, displayValues };
    });
  });
  return { display: displayOf(opts), rows };
}

export function buildColorCsv({ display, rows }: ColorCsvInput): CsvTable {
  // One exportable curve adds 31 columns to the whole table, and rows without a curve leave them
  // empty.
  const hasCurves = rows.some(({ color }) => hasCurve(color));
  return {
    headers: [
      'datetime',
      ...identityHeaders,
      'attrs',
      'notes',
      'illuminant',
      'observer',
      ...colorHeaders(display),
      ...(hasCurves ? reflectanceHeaders : []),
    ],
    rows: rows.map(({ conditions, datetime, attrs, notes, color, displayValues }) => [
      spreadsheetDateTime(datetime),
      ...identityCells(color),
      attrs,
      notes,
      conditions.illuminant,
      String(conditions.observerDegrees),
      ...colorCells(color, display, displayValues),
      ...(hasCurves ? reflectanceCells(color) : []),
    ]),
  };
}

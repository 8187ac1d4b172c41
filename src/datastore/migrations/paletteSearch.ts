/*
 * Creates the table for searching folders by name and notes and fills it from the folders that
 * exist, or drops it first and builds it anew.
 */
import { createPaletteSearchTable } from '../schema/createPaletteSearchTable';
import { inTurn, type Migration, tries } from './Migration';

const fillsPaletteSearch = tries(
  'INSERT INTO PaletteSearch (rowid, uuid, name, notes) SELECT rowid, uuid, name, notes FROM Palettes',
);

export const createsPaletteSearch: Migration = async (transaction) => {
  if (await createPaletteSearchTable(transaction)) await fillsPaletteSearch(transaction);
};

/**
 * Each drop is tried by itself, so a missing trigger doesn't keep the table from going.
 */
export const rebuildsPaletteSearch = inTurn(
  tries(
    'DROP TRIGGER palette_search_ai',
    'DROP TRIGGER palette_search_ad',
    'DROP TRIGGER palette_search_au',
    'DROP TABLE PaletteSearch',
  ),
  createsPaletteSearch,
);

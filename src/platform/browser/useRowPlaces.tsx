// Ends like the browser's file, which the bundler passes over if this one is a .ts.
import type { UseRowPlaces } from './useRowPlaces.types';

const nothing = {};

/** Phones tell a list of each row that has moved. */
export const useRowPlaces: UseRowPlaces = () => nothing;

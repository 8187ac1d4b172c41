import { createContext } from 'react';

/**
 * Layers are drawn only while it is true: iPhones keep those of a tab that is put away above everything. A page that
 * covers the tab changes nothing, as iPhones may open no modal page any more once a layer went in the same step.
 */
export const IsTabSelectedContext = createContext(true);

/** Whether a package wants readings of one batch; that of the Norvette edition counts as no filter. */
export const isBatchFilter = (batch?: string): batch is string => Boolean(batch) && batch !== '95_cz2_nq';

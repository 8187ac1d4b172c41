/** SQL: whether nobody has finished a run. */
export const isUnfinished = 'coalesce(locallyCompletedAt, 0) = 0';

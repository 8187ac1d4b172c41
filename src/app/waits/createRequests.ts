/** Numbers requests of one kind, so that an answer which a newer one has overtaken can be dropped. */
export function createRequests() {
  let newest = 0;
  const watch = () => {
    const own = newest;
    return () => own === newest;
  };
  const start = () => {
    newest++;
    return watch();
  };
  return {
    /** Begins a request. Tells whether its answer still counts. */
    start,
    /** Drops the answers still to come. */
    drop(): void {
      newest++;
    },
    /** Tells whether no request has begun since, and no answer was dropped. */
    watch,
  };
}

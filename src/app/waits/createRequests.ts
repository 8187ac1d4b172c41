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
    /** Begins a request, or drops the answers still to come. Tells whether its own answer still counts. */
    start,
    /** Tells whether no request has begun since. */
    watch,
  };
}

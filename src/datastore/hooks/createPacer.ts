/** Runs `work` at once, but after that at most once in each interval, however often it is asked for. */
export function createPacer(work: () => unknown, intervalMs = 1000) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isWanted = false;

  function run(): void {
    if (timer) {
      isWanted = true;
      return;
    }
    timer = setTimeout(() => {
      timer = undefined;
      if (isWanted) run();
    }, intervalMs);
    isWanted = false;
    work();
  }

  function stop(): void {
    clearTimeout(timer);
    timer = undefined;
    isWanted = false;
  }

  return { run, stop };
}

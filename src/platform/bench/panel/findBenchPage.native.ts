/** On a phone the app needs no frame; the instrument is real, or lies on its own. */
export const findBenchPage = () => undefined;

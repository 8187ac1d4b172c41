/** As long as the page that calls it is open, the phone doesn't lock itself, which would end what the app loads. */
export type UseKeepScreenOn = () => void;

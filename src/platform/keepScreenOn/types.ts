/** As long as the component that calls it is shown, the phone doesn't lock itself, which would end what the app loads. */
export type UseKeepScreenOn = () => void;

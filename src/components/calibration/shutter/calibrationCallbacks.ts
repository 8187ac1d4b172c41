/** What to do after the user has closed the shutter and calibrated; whoever opens the page for that sets it. */
export const calibrationCallbacks: { onSuccess?: () => void } = {};

/** Between the parts of long work: the page draws and can be used. */
export const nextFrame = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 0));

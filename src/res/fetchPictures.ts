/** Phones have the pictures in the app. */
export const fetchPictures = (): void => {};

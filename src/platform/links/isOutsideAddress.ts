/** What the system may get. Any other address can be this app's own, and the app would open itself without end. */
export const isOutsideAddress = (url: string): boolean => /^(https?|mailto|tel):/i.test(url);

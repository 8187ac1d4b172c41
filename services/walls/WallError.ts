/** What can't be done, in words for the person who asked. */
export class WallError extends Error {}

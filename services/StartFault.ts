/** What whoever starts the services can mend; the text says all of it. */
export class StartFault extends Error {}

/** For programs that start the services and can't go on. */
export function endWith(error: unknown): void {
  console.error(error instanceof StartFault ? error.message : error);
  process.exit(1);
}

/** Small texts of the simulated outside world, apart from everything that the app stores and may delete. */
export interface SavedState {
  read(name: string): string | undefined;
  write(name: string, text: string): void;
}

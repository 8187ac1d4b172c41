export interface AppFrame {
  /** Gives the app its place in the window. Must come before all that asks for its size. */
  placeApp(): void;
  /** What the app has for itself, in points. */
  appSize(): { width: number; height: number };
  /** Colors what lies around the app, so that it stands out softly from there. */
  paintGround(appBackground: string): void;
}

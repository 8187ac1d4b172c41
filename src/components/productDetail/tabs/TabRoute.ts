export interface TabRoute {
  /** Unique among the tabs of a bar. */
  key: string;
  title: string;
  /** Draws a warning above the title. */
  showWarning?: boolean;
}

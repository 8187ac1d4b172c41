export type AppStateName = 'active' | 'inactive' | 'background';

export interface AppStates {
  current(): AppStateName;
  /** Gives the function that ends the listening. */
  onChange(listener: (state: AppStateName) => void): () => void;
}

export interface KeyboardState {
  isVisible(): boolean;
  dismiss(): void;
  /** Gives the function that ends the listening. */
  onChange(listener: (isVisible: boolean) => void): () => void;
}

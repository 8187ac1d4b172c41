export interface Links {
  /** The address that opened the app. */
  launchUrl(): Promise<string | null>;
  /** Addresses that reach the running app. Gives the function that ends the listening. */
  onUrl(listener: (url: string) => void): () => void;
  canOpen(url: string): Promise<boolean>;
  /** Also takes "app-settings:", the app's page in the system settings. */
  open(url: string): Promise<void>;
  openSettings(): Promise<void>;
  /** An app's page in the store of the phone. */
  openStorePage(id: string): Promise<void>;
}

export interface SharedLink {
  url: string;
  /** Android only; the address is in it. */
  message?: string;
  title: string;
}

export interface Share {
  /** One local file, by its address; settles when the share sheet closes. Type and title are for Android. */
  file(shared: { url: string; mimeType?: string; title?: string }): Promise<void>;
  link(shared: SharedLink): Promise<void>;
}

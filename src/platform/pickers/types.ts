export type PickedImage = { didCancel: true } | { uri: string };

export interface PickedDocument {
  uri: string;
  type?: string;
  /** Without path separators and control characters. */
  name?: string;
}

/** In pixels. */
export interface PictureLimits {
  maxWidth: number;
  maxHeight: number;
  /** 0 to 1. */
  quality: number;
}

export interface Pickers {
  /**
   * From camera or library; the picture is kept in `folder`, in a size and format in which it can go up, and doesn't tell
   * where it was taken. Fails for one that can't be shown.
   */
  pickImage(options: { title: string; folder: string }): Promise<PickedImage>;
  /**
   * Keeps, as `pickImage` does, what was picked after this time (milliseconds since the epoch) while Android had ended the
   * app. Asks nobody.
   */
  findLostImage(options: { since: number; folder: string }): Promise<PickedImage>;
  /** From camera or library, as a JPEG that is not larger than asked for. */
  pickPhoto(options: PictureLimits & { title: string }): Promise<PickedImage>;
  /** None when cancelled. */
  pickDocuments(options: { multiple: boolean }): Promise<PickedDocument[] | undefined>;
}

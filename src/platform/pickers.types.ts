export type PickedImage = { didCancel: true } | { uri: string };

export interface PickedDocument {
  uri: string;
  type?: string;
  /** Without path separators and control characters. */
  name?: string;
}

export interface Pickers {
  /** From camera or library; the picture is kept in `folder`. Fails for one that can't be shown. */
  pickImage(options: { title: string; folder: string }): Promise<PickedImage>;
  /** The same, not larger than asked for. */
  pickPhoto(options: {
    title: string;
    maxWidth: number;
    maxHeight: number;
    /** 0 to 1. */
    quality: number;
  }): Promise<PickedImage>;
  /** None when cancelled. */
  pickDocuments(options: { multiple: boolean }): Promise<PickedDocument[] | undefined>;
}

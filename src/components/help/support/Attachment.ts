export interface Attachment {
  uri: string;
  /** Media type. */
  type: string;
  name: string;
}

/** Which part a page edits. It reads the part itself, at each focus. */
export interface PartParams {
  jobUUID: string;
  jobStepUUID: string;
  title?: string;
}

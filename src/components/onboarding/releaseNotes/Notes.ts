/** What is new in a version. */
export interface Notes {
  mainHeader: string;
  introContent: string;
  bulletsHeader: string | null;
  bullets: { header: string; content: string }[];
  closingRemarks: string | null;
}

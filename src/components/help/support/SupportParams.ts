import type { IssueType } from './issueTypes';

/** What other pages preset in the form. */
export interface SupportParams {
  issueType?: IssueType;
  headerTitle?: string;
  descriptionLabel?: string;
  /** For words on the app itself, which need no issue type. */
  npsFeedback?: boolean;
  /** Sent to the support staff, never shown. */
  internalNote?: string;
  /** The form's own, for the button of its header. */
  handleSubmit?: () => void;
}

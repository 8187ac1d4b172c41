/*
 * Defines the issue types of the support form with their labels. The edition filter runs once,
 * when the module loads.
 */
import { strings } from '@/i18n/strings';
import { themeManager } from '@/theme/themeManager';

/**
 * Labels are functions, so the text is read when shown. A new key joins both the type and the
 * chooser.
 */
const labels = {
  general_app: () => strings.help.general_app_issue,
  device_connection: () => strings.help.device_connection_issue,
  color_matching: () => strings.help.color_matching_issue,
  subscription: () => strings.help.subscription_issue,
  suggestion: () => strings.help.suggestion,
  in_store_issue: () => strings.help.in_store_issue,
  other: () => strings.help.other,
};

export type IssueType = keyof typeof labels;

/** In the order of the chooser. Only the Pelmont edition has stores. */
export const issueTypes = (Object.keys(labels) as IssueType[]).filter(
  (type) => type !== 'in_store_issue' || themeManager.isPelmont,
);

export const issueTypeLabel = (type: IssueType): string => labels[type]();

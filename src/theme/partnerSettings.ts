import { settings } from '@/platform/settings';

/** What a deployment decides for single editions. */
export const partnerSettings = {
  appLinkDomains: settings.appLinkDomains,
  pelmont: {
    /** Paints that the firm's catalogue lacks: their codes begin with the prefix. */
    retailLine: { codePrefix: 'RC', collection: 'Retail Collection' },
  },
  kelvor: {
    supportEmail: 'support@kelvor.example.com',
    privacyStatementUrl: settings.links.privacyPolicy,
    chinesePrivacyPolicyUrl: settings.links.chinesePrivacyPolicy,
    chineseTermsUrl: settings.links.chineseTermsOfUse,
  },
};

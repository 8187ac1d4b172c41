import { settings } from '@/platform/settings';

/** What a deployment decides for single editions. */
export const partnerSettings = {
  appLinkDomains: settings.appLinkDomains,
  kelvor: {
    supportEmail: 'support@kelvor.example.com',
    privacyStatementUrl: settings.links.privacyPolicy,
    chinesePrivacyPolicyUrl: settings.links.chinesePrivacyPolicy,
    chineseTermsUrl: settings.links.chineseTermsOfUse,
  },
};

import { settings } from '@/platform/settings';

/** What a deployment decides for single editions. */
export const partnerSettings = {
  appLinkDomains: {
    quillet: 'quillet.example.com',
    quilletColor: 'color.example.com',
    kestrin: 'kestrin.example.com',
    colorZephor: 'colorzephor.example.com',
    pelmont: 'pelmont.example.com',
    quenby: 'quenby.example.com',
    kelvor: 'kelvor.example.com',
    mirvo: 'mirvo.example.com',
  },
  kelvor: {
    supportEmail: 'support@kelvor.example.com',
    privacyStatementUrl: settings.links.privacyPolicy,
    chinesePrivacyPolicyUrl: settings.links.chinesePrivacyPolicy,
    chineseTermsUrl: settings.links.chineseTermsOfUse,
  },
};

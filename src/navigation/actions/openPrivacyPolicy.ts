/*
 * Opens the theme's own policy address, or the configured one where that is missing or empty.
 */
import { config } from '@/account/config';
import { themeProvider } from '@/theme/themeManager';
import { navigationService } from '../navigationService';

export const openPrivacyPolicy = (): void =>
  void navigationService.openURL(themeProvider.options.privacyPolicyURL || config.links.privacy_policy);

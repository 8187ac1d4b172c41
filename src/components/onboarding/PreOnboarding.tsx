import { themeProvider } from '@/theme/themeManager';

/** The edition's own introduction; it closes itself. */
export function PreOnboarding() {
  const { preOnboarding: Introduction } = themeProvider.options;
  return Introduction ? <Introduction /> : null;
}

/*
 * Builds one mail from the user's words and the diagnostic text, and sends it to a joined list of
 * recipients. Each failure becomes an outcome that the caller can show.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { escapeHtml } from '@/export/escapeHtml';
import { device } from '@/platform/device';
import { settings } from '@/platform/settings';
import { themeProvider } from '@/theme/themeManager';
import { diagnosticInfoHTML } from './diagnosticInfoHTML';

/** The maker, and those who look after the edition and the active package. */
function recipients(): string[] {
  const ofEdition = themeProvider.options.support?.email;
  const ofPackage = CurrentUser.active_subscription?.theme?.links?.customer_service_email;
  // The set removes an address that occurs twice, and flatMap drops missing or empty ones: a, b,
  // undefined, b becomes a, b.
  return [...new Set([...settings.feedbackMail.to, ofEdition, ofPackage])].flatMap(
    (address) => address || [],
  );
}

/**
 * Only the text is escaped here. The diagnostic part is already HTML and would show its tags if
 * escaped again.
 */
const bodyOf = (text: string, diagnosticInfo: string) =>
  [
    '<body>',
    '<h1>User Feedback</h1>',
    diagnosticInfo,
    '<h2>Provided Feedback</h2>',
    `<div style="padding: 12px; border: 1px solid black;">${escapeHtml(text)}</div>`,
    '</body>',
  ].join('\n');

/** Mails the user's words to the maker. Never fails. */
export async function sendFeedback(text: string): Promise<'sent' | 'refused' | 'unreachable'> {
  // The device and diagnostic reads stand inside the try too, so their errors also become an
  // outcome.
  try {
    await cas.sendEmail({
      from: settings.feedbackMail.from,
      to: recipients().join(','),
      subject: `${await device.appName()} User Feedback`,
      body: bodyOf(text, await diagnosticInfoHTML()),
    });
    return 'sent';
  } catch (error) {
    return error instanceof RequestFailure ? 'refused' : 'unreachable';
  }
}

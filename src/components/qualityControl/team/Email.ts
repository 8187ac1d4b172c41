/*
 * Builds the invitation as one HTML string: a fixed head, then a table with one cell per row, in
 * the order in which it is read. The small helpers insert texts as they get them, so names,
 * addresses and the link are escaped in Email before they are passed on; only the URLs of pictures
 * and badges are escaped in the helpers. Nothing is sent from here, the caller gets the whole
 * document back.
 */
import { escapeHtml } from '@/export/escapeHtml';
import { settings } from '@/platform/settings';
import { partnerSettings } from '@/theme/partnerSettings';

/** Opens the job in the app of the invited person. */
const invitationLink = (jobUUID: string, invitee: string) =>
  `https://${partnerSettings.appLinkDomains.quillet}?t=jobs&i=${jobUUID}&e=${encodeURIComponent(invitee)}`;

/**
 * Two .half blocks of 250 pixels fill the .content of 500 side by side, and in a narrower window
 * they wrap below each other. The parts between [if ...] marks are conditional comments for
 * Outlook on Windows, which other mail programs skip.
 */
const head = `<head>
<meta http-equiv="Content-Type" content="text/html; charset=UTF-8" />
<meta name="viewport" content="width=device-width" />
<meta name="x-apple-disable-message-reformatting" />
<!--[if !mso]><!--><meta http-equiv="X-UA-Compatible" content="IE=edge" /><!--<![endif]-->
<!--[if gte mso 9]><xml><o:OfficeDocumentSettings><o:AllowPNG/><o:PixelsPerInch>96</o:PixelsPerInch></o:OfficeDocumentSettings></xml><![endif]-->
<title></title>
<style type="text/css">
body { margin: 0; padding: 0; background-color: #e7e7e7; }
img { border: 0; display: block; height: auto; margin: 0 auto; width: 100%; }
p { font-size: 14px; line-height: 140%; margin: 0; text-align: center; }
.content { max-width: 500px; min-width: 320px; width: 100%; }
.half { display: inline-block; max-width: 250px; padding: 4px 0; vertical-align: top; width: 100%; }
@media only screen and (min-width: 520px) {
  .content { width: 500px !important; }
  .half { width: 250px !important; }
}
</style>
</head>`;

/**
 * The content must be finished markup, as it isn't escaped here. A given style replaces the
 * default padding instead of adding to it.
 */
const row = (content: string, style = 'padding: 10px;') =>
  `<tr><td align="center" style="${style}">${content}</td></tr>`;
const paragraph = (content: string) => row(`<p>${content}</p>`);

/**
 * The width stands there twice because Outlook on Windows goes by the attribute and ignores
 * max-width, while elsewhere the picture may shrink with its place. The title has to be fit for an
 * attribute already.
 */
const picture = (url: string, title: string, width: number) =>
  `<img src="${escapeHtml(url)}" alt="${title}" title="${title}" width="${width}" style="max-width: ${width}px;" />`;

/**
 * At 218 pixels the picture leaves some room within its half of 250.
 */
const badge = ({ listingUrl, badgeUrl }: { listingUrl: string; badgeUrl: string }, title: string) =>
  `<div class="half"><a href="${escapeHtml(listingUrl)}" target="_blank">${picture(badgeUrl, title, 218)}</a></div>`;

// Outlook on Windows draws round corners in its own language alone.
const button = (link: string, title: string) => `<!--[if mso]>
<v:roundrect xmlns:v="urn:schemas-microsoft-com:vml" xmlns:w="urn:schemas-microsoft-com:office:word" href="${link}" style="height:45px; width:120px; v-text-anchor:middle;" arcsize="9%" stroke="f" fillcolor="#161616"><w:anchorlock/><center style="color:#ffffff;">
<![endif]-->
<a href="${link}" target="_blank" style="background-color: #161616; border-radius: 4px; color: #ffffff; display: block; font-size: 14px; line-height: 120%; padding: 14px 20px; text-align: center; text-decoration: none;">${title}</a>
<!--[if mso]></center></v:roundrect><![endif]-->`;

/** What a new member of a job's team reads. */
export function Email(sharer: string, invitee: string, job: { name: string; uuid: string }): string {
  const { logoUrl, googlePlay, appStore } = settings.jobAccessMail;
  // Escaped once for both paragraphs that mention it; escaping it again there would show the user
  // the escape codes.
  const name = escapeHtml(job.name);
  const link = escapeHtml(invitationLink(job.uuid, invitee));
  // The row of badges needs its own style: with the default padding of 10 pixels on each side only
  // 480 of 500 would remain, and the two halves of 250 would no longer fit side by side.
  const rows = [
    row(picture(logoUrl, 'Quillet Inc Logo', 256), 'background-color: #cccccc; padding: 20px;'),
    paragraph(
      `This is a notification that user (${escapeHtml(sharer)}) has shared ${name}, a Quality Control Job, from within Brantix by Quillet app.`,
    ),
    paragraph("Don't have Brantix by Quillet app, yet?"),
    row(
      badge(googlePlay, 'Download Brantix by Quillet on the Google Play Store') +
        badge(appStore, 'Download Brantix by Quillet on the App Store'),
      'font-size: 0;',
    ),
    paragraph(
      `Before accessing ${name}, a QC Job, ensure you are logged in with ${escapeHtml(invitee)}.<br />&nbsp;`,
    ),
    row(button(link, 'Open Brantix by Quillet')),
  ];
  // The v and o namespaces declare the Outlook elements used in the button and in the head.
  return `<!DOCTYPE html PUBLIC "-//W3C//DTD XHTML 1.0 Transitional//EN" "http://www.w3.org/TR/xhtml1/DTD/xhtml1-transitional.dtd">
<html xmlns="http://www.w3.org/1999/xhtml" xmlns:v="urn:schemas-microsoft-com:vml" xmlns:o="urn:schemas-microsoft-com:office:office">
${head}
<body style="background-color: #e7e7e7; color: #000000; font-family: Arial, Helvetica, sans-serif;">
<table align="center" class="content" cellpadding="0" cellspacing="0" border="0" role="presentation">
${rows.join('\n')}
</table>
</body>
</html>`;
}

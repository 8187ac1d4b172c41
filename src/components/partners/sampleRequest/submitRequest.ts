/*
 * Turns a sample request into an HTML mail and hands it to mailOrder. Whatever is sent travels as
 * rows of a label and a value: jsonForSample makes the rows of one product, and the caller brings
 * the contact and extra rows ready made. tableRows renders a list of rows, and section puts a
 * heading and a table around each group.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { mailOrder } from '@/account/mailOrder';
import { escapeHtml } from '@/export/escapeHtml';
import { settings } from '@/platform/settings';
import type { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { emailLabel } from './sampleFields';

export interface SampleRow {
  label: string;
  value: string;
}

export interface SampleRequest {
  /** The rows of each sample. */
  sampleRequests: readonly SampleRow[][];
  shippingInfo: readonly SampleRow[];
  additionalInfo: readonly SampleRow[];
}

/**
 * Index 0 takes the first choice of a pair and any other index the second: appIndex 1, areaIndex 0
 * and zoneIndex 1 give wall, inland and zone 2.
 */
export const jsonForSample = (
  attrHelper: ThemedAttrHelper,
  quantity: number,
  appIndex: number,
  areaIndex: number,
  zoneIndex: number,
): SampleRow[] => [
  { label: 'Product:', value: attrHelper.displayStringsWithSubscription(null).join(' • ') },
  { label: 'Quantity:', value: String(quantity) },
  { label: 'Application:', value: appIndex === 0 ? 'roof' : 'wall' },
  { label: 'Area:', value: areaIndex === 0 ? 'inland' : 'coastal' },
  { label: 'Zone:', value: zoneIndex === 0 ? '1' : '2' },
];

/**
 * Escaping happens here, since values may hold what a user typed.
 */
const tableRows = (rows: readonly SampleRow[]) =>
  rows
    .map(({ label, value }) => `<tr><td>${escapeHtml(label)}</td><td>${escapeHtml(value)}</td></tr>`)
    .join('\n');

/**
 * Takes both arguments as finished HTML, so escape anything variable before it gets here.
 */
const section = (title: string, content: string) => `<h1>${title}</h1>\n<table>\n${content}\n</table>`;

const requestBody = ({ sampleRequests, shippingInfo, additionalInfo }: SampleRequest) =>
  [
    '<body>',
    section('Shipping Info', tableRows(shippingInfo)),
    section('Sample Requests', sampleRequests.map(tableRows).join('\n<hr />\n')),
    section('Additional Info', tableRows(additionalInfo)),
    '</body>',
  ].join('\n');

/** Mails the request to the address given in it; the firm, the maker and the user get a copy. */
export async function submitRequest(request: SampleRequest): Promise<void> {
  const { sender, makerMailbox, firmMailbox } = settings.mirvoSamples;
  await mailOrder({
    from: sender,
    to: request.shippingInfo.find(({ label }) => label === emailLabel)?.value ?? '',
    bcc: [makerMailbox, firmMailbox, CurrentUser.email ?? ''].join(','),
    subject: 'Sample Request from Plendor Orlent',
    body: requestBody(request),
  });
}

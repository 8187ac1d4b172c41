/*
 * Builds the HTML mail that asks for a custom colour, from the scan, the custom colour and the
 * closest standard one. All three are first converted to Lab under the same fixed conditions, so
 * their figures can be compared. If a colour or the customer's address is missing there is no
 * message. It only returns the message; sending is left to the caller.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { EmailMessage } from '@/account/cas';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { compareLab } from '@/color/delta/compareLab';
import { observerText } from '@/color-science/conditions';
import { escapeHtml } from '@/export/escapeHtml';
import { toFixedText } from '@/lib/toFixedText';
import { settings } from '@/platform/settings';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';

/** The firm compares all requests, so none follows the settings of its user. */
const labOf = (wrapper?: ColorWrapper | null) =>
  wrapper?.selectedColor()?.labColor('D50', 'TWO_DEGREE', { batch: '95' });

const decimals = (value: number) => toFixedText(value, 2);

/**
 * Escapes each text here, so callers pass plain text; text escaped beforehand would show its
 * entities.
 */
const row = (cell: 'th' | 'td', texts: readonly string[]) =>
  `<tr>${texts.map((text) => `<${cell}>${escapeHtml(text)}</${cell}>`).join('')}</tr>`;

/**
 * The first list becomes the header. Nothing checks the lengths, so each row must have as many
 * texts as the head.
 */
const table = (head: readonly string[], ...rows: (readonly string[])[]) =>
  `<table>\n${[row('th', head), ...rows.map((texts) => row('td', texts))].join('\n')}\n</table>`;

/** Nothing when there is no colour to ask for, or nobody whom the firm could answer. */
export function customMatchMail(
  { productWithSelectedColor: custom }: ProductSearchResult,
  searchWrapper: ColorWrapper | null,
  allResults: readonly ProductSearchResult[],
): EmailMessage | undefined {
  // The second result, by position. With fewer than two results this is undefined, and no message
  // is made.
  const closest = allResults[1]?.productWithSelectedColor;
  // The names follow the order of the array, so both must change together.
  const [scanLab, customLab, closestLab] = [searchWrapper, custom, closest].map(labOf);
  const customer = CurrentUser.isAnonymous ? undefined : CurrentUser.email;
  // After this line the three Labs and the address are known to exist, which the tables below rely
  // on.
  if (!scanLab || !customLab || !closestLab || !customer) return undefined;

  // Title and collection may be missing; each then becomes an empty cell, so the columns stay
  // aligned.
  const { title = '', collection } = ThemedAttrHelper.extractAttrs(closest.product);
  // The same order as the column heads Scan, custom and closest in the second table. A different
  // order would put figures under the wrong colour.
  const labs = [scanLab, customLab, closestLab];
  const body = [
    '<div>',
    '<h2>Customer Info</h2>',
    escapeHtml(customer),
    '<h2>Match Info</h2>',
    table(
      ['Type', 'Color', 'Collection', '∆E'],
      [
        'Closest Standard FALCREST Color',
        title,
        collection ?? '',
        decimals(compareLab('de_2000', closestLab, scanLab)),
      ],
    ),
    '<h2>Color Data</h2>',
    table(
      ['', 'Scan', new ThemedAttrHelper(custom.product).title(), title],
      ['Lab L', ...labs.map(({ L }) => decimals(L))],
      ['Lab a', ...labs.map(({ a }) => decimals(a))],
      ['Lab b', ...labs.map(({ b }) => decimals(b))],
      ['Illuminant', ...labs.map(({ illuminant }) => illuminant)],
      ['Observer', ...labs.map(({ observer }) => observerText(observer))],
    ),
    '</div>',
  ].join('\n');
  const { sender, mailbox } = settings.falcrest.customMatch;
  return { from: sender, to: mailbox, subject: 'FALCREST Custom Match Request Submitted', body };
}

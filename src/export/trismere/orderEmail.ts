/*
 * Builds the HTML body of an order mail from the order and the facts about files and app. The
 * pieces are joined without a separator, so each brings its own line breaks, and an optional one
 * that is missing leaves no trace.
 */
import { escapeHtml } from '../escapeHtml';
import type { TrismereOrder } from './order';

interface OrderFacts {
  tableUrl: string;
  /** The address of the app's own table of the colours. */
  csvUrl?: string;
  userEmail?: string;
  appVersion?: string;
  /** Name and version. */
  system?: string;
}

/**
 * Appends a query, so the url has to come without one.
 */
const download = (url: string) => `<a href="${url}?response-content-disposition=attachment">Download</a>`;

/**
 * Blank text drops the label and the end too. For PO# the text " 12 " gives "PO#: 12" on a new
 * line.
 */
const optional = (label: string, text = '', end = '') =>
  text.trim() && `\n<br/>${label}: ${escapeHtml(text.trim())}${end}`;

/** The mail by which the firm gets an order. */
export function buildTrismereExportEmailBody(order: TrismereOrder, facts: OrderFacts): string {
  const { customerNumber, lines, purchaseOrder, notes } = order;
  const blankLine = '\n<br/><br/>';
  return [
    `Customer Account Number: ${escapeHtml(customerNumber)}`,
    optional('PO#', purchaseOrder),
    blankLine,
    optional('Notes', notes, blankLine),
    optional('User Email', facts.userEmail),
    '\n<br/>',
    lines.map(({ color, quantity }) => `Color: ${color}\n<br/>Quantity: ${quantity}<br/>`).join('\r\n<br/>'),
    `${blankLine}CyberChrome OnColor TSV: ${download(facts.tableUrl)}`,
    facts.csvUrl && `\n<br/>Quillet CSV: ${download(facts.csvUrl)}`,
    optional('App Version', facts.appVersion),
    optional('OS', facts.system),
  ].join('');
}

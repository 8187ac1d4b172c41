import type { Element } from '@xmldom/xmldom';
import type { JsonRecord } from '@/lib/json';
import { html } from '../server/html';
import { asObject } from '../server/input';
import { maxDepth } from '../server/isTooDeep';
import { ServiceError } from '../server/ServiceError';

const soap = 'http://schemas.xmlsoap.org/soap/envelope/';

/** Children by name; an element without any is its text. */
function toJson(element: Element, levelsLeft = maxDepth): unknown {
  if (levelsLeft === 0) throw new ServiceError('qi-bad-request');
  const children = Array.from(element.childNodes).filter((node): node is Element => node.nodeType === 1);
  if (children.length === 0) return element.textContent ?? '';
  return Object.fromEntries(children.map((child) => [child.localName, toJson(child, levelsLeft - 1)]));
}

async function parseXml(text: string) {
  // Most runs of the server never need it.
  const { DOMParser, onErrorStopParsing } = await import('@xmldom/xmldom');
  try {
    return new DOMParser({ onError: onErrorStopParsing }).parseFromString(text, 'text/xml');
  } catch {
    throw new ServiceError('qi-bad-request');
  }
}

/** What a request asks for: the one element in its body, and the login in its header. */
interface PrintRequest {
  login: JsonRecord;
  operation: string;
  input: unknown;
}

export async function readEnvelope(text: string): Promise<PrintRequest> {
  const { doctype, documentElement } = await parseXml(text);
  if (doctype || documentElement?.namespaceURI !== soap) throw new ServiceError('qi-bad-request');
  const { Header, Body } = asObject(toJson(documentElement));
  const [[operation, input]] = Object.entries(asObject(Body));
  return { login: asObject(asObject(Header).AuthenticateAsOperator), operation, input };
}

const declaration = { text: '<?xml version="1.0" encoding="UTF-8"?>\n' };

/** The app compares the result as it stands, so no blank may come beside it. */
export const answerEnvelope = (operation: string, result: string): string =>
  html`${declaration}<SOAP-ENV:Envelope xmlns:SOAP-ENV="${soap}" xmlns:ns1="urn:inspector">
<SOAP-ENV:Header><AuthenticateAsOperator>Authenticated</AuthenticateAsOperator></SOAP-ENV:Header>
<SOAP-ENV:Body><ns1:${operation}Response><return>${result}</return></ns1:${operation}Response></SOAP-ENV:Body>
</SOAP-ENV:Envelope>`.text;

export const faultEnvelope = (reason: string): string =>
  html`${declaration}<SOAP-ENV:Envelope xmlns:SOAP-ENV="${soap}">
<SOAP-ENV:Body><SOAP-ENV:Fault><faultcode>SOAP-ENV:Client</faultcode><faultstring>${reason}</faultstring></SOAP-ENV:Fault></SOAP-ENV:Body>
</SOAP-ENV:Envelope>`.text;

import { DOMParser, type Node, onErrorStopParsing } from '@xmldom/xmldom';
import { escapeHtml } from '@/export/escapeHtml';

/** The login of one operator, as typed. */
export interface ChromaCheckerCredentials {
  accountname: string;
  operatorname: string;
  password: string;
}

/** An element with its text or its children. */
export type XmlNode = readonly [name: string, content: string | readonly XmlNode[]];

const write = ([name, content]: XmlNode): string =>
  `<${name}>${typeof content === 'string' ? escapeHtml(content) : content.map(write).join('')}</${name}>`;

const soap = 'http://schemas.xmlsoap.org/soap';

export function genSoapEnvelope(credentials: ChromaCheckerCredentials, action: XmlNode): string {
  const { accountname, operatorname, password } = credentials;
  const login: XmlNode = [
    'AuthenticateAsOperator',
    [
      ['Account', accountname],
      ['OperatorLogin', operatorname],
      ['OperatorPassword', password],
    ],
  ];
  return `<?xml version="1.0" encoding="UTF-8"?>
<SOAP-ENV:Envelope xmlns:SOAP-ENV="${soap}/envelope/" xmlns:xsd="http://www.w3.org/2001/XMLSchema" xmlns:SOAP-ENC="${soap}/encoding/" SOAP-ENV:encodingStyle="${soap}/encoding/">
${write(['SOAP-ENV:Header', [login]])}
${write(['SOAP-ENV:Body', [action]])}
</SOAP-ENV:Envelope>`;
}

/** Fails for what is no answer of the service, such as the page of a network that wants a login. */
export function parseXML(text: string): Node {
  const { documentElement } = new DOMParser({ onError: onErrorStopParsing }).parseFromString(
    text,
    'text/xml',
  );
  if (documentElement?.nodeName !== 'SOAP-ENV:Envelope') throw new Error('This is no SOAP answer');
  return documentElement;
}

/** The text of the element that lies below the others, the first of each name. */
export function textAt(parent: Node, ...names: readonly string[]): string {
  const [name, ...deeper] = names;
  if (name === undefined) return parent.textContent ?? '';
  const child = Array.from(parent.childNodes).find(({ nodeName }) => nodeName === name);
  if (!child) throw new Error(`The answer has no "${name}"`);
  return textAt(child, ...deeper);
}

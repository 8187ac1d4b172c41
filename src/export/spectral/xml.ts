/*
 * Turns a tree of elements into the text of an XML document. element builds the nodes, and toXml
 * has lines write them from the root down, each level two blanks deeper. Attribute values and text
 * are escaped on the way, names are written as given.
 */
import { xmlCharacters } from '@/lib/xmlCharacters';

export interface XmlElement {
  name: string;
  attributes: Readonly<Record<string, string>>;
  content: string | readonly XmlElement[];
}

export const element = (
  name: string,
  content: XmlElement['content'],
  attributes: XmlElement['attributes'] = {},
): XmlElement => ({ name, attributes, content });

const entities: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  // Readers would turn these into blanks or other line breaks.
  '\t': '&#9;',
  '\n': '&#10;',
  '\r': '&#13;',
};

/**
 * One pass replaces all the signs, so the & of an entity just written is not escaped again.
 */
const escapeText = (text: string) =>
  xmlCharacters(text).replace(/[&<>"\t\n\r]/g, (character) => entities[character]);

function lines({ name, attributes, content }: XmlElement, indent: string): string[] {
  const written = Object.entries(attributes).map(([key, value]) => ` ${key}="${escapeText(value)}"`);
  const start = `${indent}<${name}${written.join('')}`;
  // An empty string and an empty list both end here, as a self-closing tag.
  if (content.length === 0) return [`${start}/>`];
  if (typeof content === 'string') return [`${start}>${escapeText(content)}</${name}>`];
  return [`${start}>`, ...content.flatMap((child) => lines(child, `${indent}  `)), `${indent}</${name}>`];
}

/** A document with one element a line. */
export const toXml = (root: XmlElement): string =>
  ['<?xml version="1.0" encoding="UTF-8"?>', ...lines(root, '')].join('\n');

import { DOMParser } from '@xmldom/xmldom';

const entity = /&(?:#\d+|#x[\da-f]+|[a-z]\w*);/gi;

const read = (text: string): string =>
  new DOMParser({ onError: () => {} }).parseFromString(`<p>${text}</p>`, 'text/html').documentElement
    ?.textContent ?? text;

/** "&amp;" and its like as the characters that they stand for. */
export const decodeEntities = (text: string): string => text.replace(entity, read);

/** What a reader sees of HTML that stands in a page. */
export const textOfHtml = (html: string): string =>
  decodeEntities(
    html
      .replace(/<!--.*?-->/gs, '')
      .replace(/<br\s*\/?>/gi, '\n')
      .replace(/<[^>]*>/g, ''),
  );

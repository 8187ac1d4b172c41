import type { FastifyReply } from 'fastify';

/** Markup that is safe to put into a page. */
export interface Html {
  readonly text: string;
}

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};
const escaped = (text: string) => text.replace(/[&<>"']/g, (sign) => entities[sign]);

type Content = string | number | undefined | Html | readonly Html[];

function toMarkup(content: Content): string {
  if (content === undefined) return '';
  if (typeof content !== 'object') return escaped(String(content));
  return 'text' in content ? content.text : content.map(({ text }) => text).join('');
}

/** Markup with values in it, which are escaped. */
export const html = (parts: TemplateStringsArray, ...contents: Content[]): Html => ({
  text: String.raw({ raw: parts }, ...contents.map(toMarkup)),
});

// People come to see colors: no browser may darken the page, and no contrast theme may paint over a color.
const style = `:root { color-scheme: only light } i { forced-color-adjust: none }
  body { font: 16px/1.5 system-ui, sans-serif; max-width: 40rem; margin: 3rem auto; padding: 0 1rem }
  li { display: flex; gap: 1rem; align-items: center; margin: .5rem 0 } ul { padding: 0 }
  i, li img { width: 6rem; height: 6rem; border-radius: .5rem; object-fit: cover; flex: none }
  input { display: block; margin: .5rem 0 1rem }
  pre, td { white-space: pre-wrap; overflow-wrap: anywhere } th { text-align: left; padding-right: 1rem }`;

const loadsNothing = "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'";

/** Answers with a page that runs no scripts. */
export function sendPage(
  reply: FastifyReply,
  title: string,
  content: Html,
  securityPolicy = loadsNothing,
): FastifyReply {
  const page = html`<!doctype html><html lang="en"><meta charset="utf-8">
    <meta name="viewport" content="width=device-width"><title>${title}</title><style>${{ text: style }}</style>
    <h1>${title}</h1>${content}</html>`;
  return reply
    .header('Content-Security-Policy', securityPolicy)
    .header('Referrer-Policy', 'no-referrer')
    .type('text/html; charset=utf-8')
    .send(page.text);
}

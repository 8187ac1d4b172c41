/*
 * Serves what people open from a link: shared folders, uploaded reports and the way into the app.
 * Folders of both kinds run through `sendFolder`, which looks the content up by kind and id and
 * builds one page from it. Content comes from whoever uploaded it, so it is read with converters
 * that cope with other types. App links aren't answered with a page but redirected with a few
 * known keys.
 */
import { readFile } from 'node:fs/promises';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { toList, toRecord, toText } from '@/lib/json';
import { sharedItem } from '../pages/sharedItem';
import { type Html, html, sendPage } from '../server/html';
import { asObject } from '../server/input';
import { isTooDeep } from '../server/isTooDeep';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';
import { findShared, type SharedKind } from '../store/sharedLinks';
import { findUpload } from '../store/uploads';

/** What app links may say. */
const linkKeys = ['a', 't', 'i', 'e'];

/** Whoever shares a folder writes its address too, so it may lead to the app only. */
function inAppLink(address: string | undefined, domains: readonly string[]): Html | undefined {
  // The slash closes the host name; without it, a longer host that merely begins with an own
  // domain would pass. A missing address matches no domain.
  const isOwn = domains.some((domain) => address?.startsWith(`https://${domain}/`));
  return isOwn ? html`<p><a href="${address}">Open in the app</a></p>` : undefined;
}

/** What links that people send each other lead to. */
export async function sharedPages(
  server: FastifyInstance,
  { set, appUrl }: { set: ServiceSet; appUrl: string },
) {
  const domains = Object.values(set.settings.appLinkDomains);

  const sendFolder = (reply: FastifyReply, kind: SharedKind, id: string, root: string) => {
    const content = findShared(set.database, kind, id);
    if (!content) throw new ServiceError('qi-not-found');
    const { name, notes, paletteItems, openInAppLink } = toRecord(content.palette);
    const rows = toList(paletteItems).map((item) => sharedItem(toRecord(item), root, set.settings.bucket));
    return sendPage(
      reply,
      toText(name) ?? 'Shared folder',
      html`<p>${toText(notes)}</p><ul>${rows}</ul>${inAppLink(toText(openInAppLink), domains)}`,
      "default-src 'none'; style-src 'unsafe-inline'; img-src 'self'",
    );
  };

  // The third value leads from the page back to the root of the server, for the pictures of the
  // items: `..` from `/shared/abc`, but `../..` from `/dudurur/share/abc`, which lies one level
  // deeper.
  for (const [path, kind, root] of [
    ['/shared/:id', 'palette', '..'],
    ['/dudurur/share/:id', 'legacy', '../..'],
  ] as const) {
    server.get<{ Params: { id: string } }>(path, async (request, reply) =>
      sendFolder(reply, kind, request.params.id, root),
    );
  }

  server.get<{ Params: { kind: string; id: string } }>('/reports/:kind/:id', async (request, reply) => {
    const { kind, id } = request.params;
    const report = findUpload(set, `uploads/${kind}/${id}.json`);
    if (!report) throw new ServiceError('qi-not-found');
    const content: unknown = JSON.parse(await readFile(report.file, 'utf8'));
    // This has to come before `JSON.stringify`, which runs out of stack on very deep nesting.
    if (isTooDeep(content)) throw new ServiceError('qi-bad-request');
    return sendPage(reply, 'Report', html`<pre>${JSON.stringify(content, null, 2)}</pre>`);
  });

  // Without an app address the redirect leads to `/` on this server, so a route there would
  // redirect to itself forever.
  for (const path of appUrl ? ['/', '/share'] : ['/share']) {
    server.get(path, async (request, reply) => {
      const query = asObject(request.query);
      // Keys keep the order of `linkKeys`, and those that are missing or empty are left out rather
      // than sent on without a value.
      const known = linkKeys.flatMap((key) => {
        const value = toText(query[key]);
        return value ? [[key, value]] : [];
      });
      return reply.redirect(`${appUrl}/?${new URLSearchParams(known)}`);
    });
  }
}

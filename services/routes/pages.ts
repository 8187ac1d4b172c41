import type { FastifyInstance } from 'fastify';
import { html, sendPage } from '../server/html';
import { ServiceError } from '../server/ServiceError';

const pages: Record<string, { title: string; text: string }> = {
  privacy: {
    title: 'Privacy policy',
    text: `This is a development server. What you enter in the app is kept in a folder of the machine that it
      runs on, and goes nowhere else. Whoever runs it can read and delete all of it.`,
  },
  terms: {
    title: 'Terms of use',
    text: `This is a development server. Use it to build and test the app; keep nothing here that you can't lose.`,
  },
  about: { title: 'About this library', text: 'The products of this library are made up for development.' },
  'color-zephor-2': {
    title: 'Color Zephor 2',
    text: 'Scan any surface and find its closest paint. On this development server there is none to buy.',
  },
  'partner-support': {
    title: 'Support',
    text: 'This is a development server. There is nobody behind it who could help.',
  },
};

/** Where the app's links to plain texts lead. */
export async function pageRoutes(server: FastifyInstance) {
  server.get<{ Params: { name: string } }>('/pages/:name', async (request, reply) => {
    const { name } = request.params;
    if (!Object.hasOwn(pages, name)) throw new ServiceError('qi-not-found');
    const { title, text } = pages[name];
    return sendPage(reply, title, html`<p>${text}</p>`);
  });
}

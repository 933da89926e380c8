import type { FastifyReply, FastifyRequest } from 'fastify';
import { randomUUID } from 'node:crypto';
import { z } from 'zod';

import { passwordHash } from '../responses/passwordHash';
import type { Resource } from '../http/api';
import { badRequest, orNotFound } from '../http/httpErrors';

const escape = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

/** Headers are Latin-1: names with other characters are URL-encoded, or arrive as raw UTF-8 bytes. */
function readHeader(text: string) {
  const plain = Buffer.from(text, 'latin1').toString();
  try {
    return decodeURIComponent(plain);
  } catch {
    return plain;
  }
}

function cookie({ headers }: FastifyRequest, name: string) {
  const [, value] = new RegExp(`(?:^|; )${name}=([^;]*)`).exec(headers.cookie ?? '') ?? [];
  return value === undefined ? undefined : readHeader(value);
}

const row = ([name, value]: [string, unknown]) => `<tr><th>${escape(name)}</th><td>${escape(String(value))}</td></tr>`;

const page = (title: string, greeting: string, query: Record<string, unknown>) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Quorvel</title>
<style>
  body { max-width: 40rem; margin: 3rem auto; padding: 0 1.5rem; font: 1rem/1.6 system-ui, sans-serif; color: #2b2226 }
  h1 { font: 600 1.8rem Georgia, serif; color: #6d2331 }
  th { padding-right: 2rem; text-align: left; font-weight: 500; color: #777 }
</style>
<h1>${escape(title)}</h1>
<p>The local service shows this in place of the real page. ${escape(greeting)}</p>
<table>${Object.entries(query).map(row).join('')}</table>
</html>`;

/** The service's web site. Every page shows the requested path and query, and who is signed in. */
export const website: Resource = (api, { store }) => {
  /** Single-use tokens that sign a browser in, with the member's name. */
  const tokens = new Map<string, string>();

  /** Browsers don't let the app set the `Cookie` header. Without it, the token is for the member who signed in last. */
  api.get('/m/gettoken/', async (request) => {
    const [hash, name] = [cookie(request, 'PWHash'), cookie(request, 'User')];
    const member =
      hash === undefined
        ? store.members.get(store.sessions.all().at(-1)?.iUser ?? 0)
        : store.members.all().find((one) => one.Name === name && passwordHash(one) === hash);
    const token = randomUUID();
    tokens.set(token, orNotFound(member, 'There is no such member.').Name);
    return { token };
  });

  /** Redirects to pages of this host only. */
  api.get(
    '/m/v2/signin/sso',
    { schema: { querystring: z.object({ token: z.string(), redir: z.string().regex(/^\/(?![/\\]).*[?&]mp=/) }) } },
    async ({ query: { token, redir } }, reply) => {
      const name = tokens.get(token);
      if (name === undefined) throw badRequest({ token: 'This link has been used.' });
      tokens.delete(token);
      void reply.header('Set-Cookie', `Member=${encodeURIComponent(name)}; Path=/web; HttpOnly`);
      return reply.redirect(`/web${redir.replace(/[^!-~]+/g, encodeURIComponent)}`);
    },
  );

  const showPage = async (request: FastifyRequest, reply: FastifyReply) => {
    const member = cookie(request, 'Member');
    const path = request.url.replace(/^\/web|\?.*$/g, '') || '/';
    const greeting = member === undefined ? 'You are not signed in.' : `You are signed in as ${member}.`;
    return reply.type('text/html; charset=utf-8').send(page(path, greeting, request.query as Record<string, unknown>));
  };
  api.get('/', showPage);
  api.get('/*', showPage);
};

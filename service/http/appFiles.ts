import type { FastifyReply, FastifyRequest } from 'fastify';
import { readFile } from 'node:fs/promises';
import { extname, resolve, sep } from 'node:path';

import { pathOf } from './api';

const HTML = 'text/html; charset=utf-8';
const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.html': HTML,
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.map': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** Names with a content hash: these files never change. */
const HASHED_NAME = /[.-][0-9a-f]{32}[.]\w+$/;

const read = (file: string) => readFile(file).catch(() => undefined);

/** Serves an exported app. Paths without a known file type are the app's routes, and get `index.html`. */
export function serveApp(folder: string) {
  const root = resolve(folder);
  return async (request: FastifyRequest, reply: FastifyReply) => {
    const requestedPath = resolve(root, `.${decodeURIComponent(pathOf(request))}`);
    const type = TYPES[extname(requestedPath)];
    const file = type && requestedPath.startsWith(root + sep) ? await read(requestedPath) : undefined;
    if (type && file) {
      if (HASHED_NAME.test(requestedPath)) void reply.header('cache-control', 'public, max-age=31536000, immutable');
      return reply.type(type).send(file);
    }
    const start = type && type !== HTML ? undefined : await read(resolve(root, 'index.html'));
    return start ? reply.type(HTML).send(start) : reply.code(404).type('text/plain').send('Not found');
  };
}

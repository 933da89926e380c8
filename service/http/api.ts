import type { FastifyBaseLogger, FastifyInstance, RawServerDefault } from 'fastify';
import type { ZodTypeProvider } from 'fastify-type-provider-zod';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { z } from 'zod';

import type { Member } from '../store/records';
import type { Store } from '../store/store';
import type { Switches } from './switches';

/** Context for a response: the store, the member who sent the request, and the service's origin. */
export type Viewer = {
  store: Store;
  iUser: number;
  /** Read from the store on each access, so that it includes changes made by the request. */
  readonly member: Member;
  /** "http://localhost:4040" */
  origin: string;
};

declare module 'fastify' {
  interface FastifyRequest {
    viewer: Viewer;
  }
  interface FastifyContextConfig {
    /** Needs no token; there is no `viewer` then. */
    public?: boolean;
  }
}

type Api = FastifyInstance<RawServerDefault, IncomingMessage, ServerResponse, FastifyBaseLogger, ZodTypeProvider>;

/**
 * Adds the endpoints of one resource. Schemas of bodies are strict, so that a misspelt field fails. Those of queries
 * allow unknown parameters, because a value with an unencoded "&" is split there.
 */
export type Resource = (
  api: Api,
  service: {
    store: Store;
    switches: Switches;
    report: (line: string) => void;
  },
) => void;

export const pathOf = ({ url }: { url: string }) => url.replace(/[?#].*/, '');

export const id = z.coerce.number().int();
export const wineParams = z.strictObject({ iWine: id });
export const paging = {
  limit: z.coerce.number().int().min(0).default(50),
  offset: z.coerce.number().int().min(0).default(0),
};

export const page = <Row>(rows: Row[], { limit, offset }: { limit: number; offset: number }) =>
  rows.slice(offset, offset + limit);

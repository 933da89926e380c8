import type { FastifyBaseLogger, FastifyInstance, RawServerDefault } from 'fastify';
import type { ZodTypeProvider } from 'fastify-type-provider-zod';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { z } from 'zod';

import type { Member } from '../store/records';
import type { Store } from '../store/store';
import type { Switches } from './switches';

/** Who asks, and from where: what an answer depends on besides the stored records. */
export type Viewer = {
  store: Store;
  iUser: number;
  /** As stored now, so after a change too. */
  readonly member: Member;
  /** "http://localhost:4040" */
  origin: string;
};

declare module 'fastify' {
  interface FastifyRequest {
    viewer: Viewer;
  }
  interface FastifyContextConfig {
    /** Answered without a token; there is no `viewer` then. */
    public?: boolean;
  }
}

type Api = FastifyInstance<RawServerDefault, IncomingMessage, ServerResponse, FastifyBaseLogger, ZodTypeProvider>;

/**
 * Adds the endpoints of one resource. A body is checked to its last field, so that a misspelt one can't hide. A query may
 * hold more than it should: a text that arrives unencoded breaks at its "&".
 */
export type Resource = (
  api: Api,
  service: {
    store: Store;
    switches: Switches;
    /** Writes a line on the terminal. */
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

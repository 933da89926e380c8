import type { FastifyRequest } from 'fastify';

import type { Store } from '../store/store';
import { orNotFound, HttpError } from './httpErrors';

/** In the API, status 401 always means that the access token is missing, unknown or expired. */
export const requireToken = (store: Store) => async (request: FastifyRequest) => {
  if (request.routeOptions.config.public || request.is404) return;
  const [, token = ''] = /^Bearer (.+)$/.exec(request.headers.authorization ?? '') ?? [];
  const session = store.sessions.get(token);
  if (!session || session.expires_at <= Date.now()) throw new HttpError(401, { error: 'invalid_token' });
  const { iUser } = session;
  request.viewer = {
    store,
    iUser,
    get member() {
      return orNotFound(store.members.get(iUser));
    },
    origin: `${request.protocol}://${request.host}`,
  };
};

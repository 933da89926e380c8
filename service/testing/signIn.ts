import type { ErrorResponseBody } from '@/api/records/error';

import { createService, type ServiceOptions } from '../createService';
import { PASSWORD } from '../data/members';

export const TODAY = '2025-06-15';

/** The first bytes of a JPEG, which are all that the service checks. */
export const PHOTO = Buffer.from([0xff, 0xd8, 0xff, 0xe0]);

/** An upload with its parts in this order. A `Buffer` becomes a file. */
export function upload(parts: [name: string, value: string | Buffer][]) {
  const form = new FormData();
  for (const [name, value] of parts) {
    form.append(name, typeof value === 'string' ? value : new Blob([new Uint8Array(value)], { type: 'image/jpeg' }));
  }
  return form;
}

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
type ClientResponse<Body> = { status: number; body: Body };

/** A service that starts on a fixed day, and collects the lines that it would log. */
export function startService(options?: ServiceOptions) {
  const reports: string[] = [];
  const service = createService({ today: TODAY, report: (line) => reports.push(line), ...options });
  return { service, reports };
}

type Service = ReturnType<typeof createService>;

export async function fetchToken(service: Service, username: string, password = PASSWORD) {
  const fields = { username, password, grant_type: 'password', scope: 'user:read_write', client_id: 'test' };
  return service.inject({
    method: 'POST',
    url: '/api/auth/token',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    payload: new URLSearchParams(fields).toString(),
  });
}

/** A client that is signed in as a member. `send` returns any response; the other methods throw unless it succeeds. */
export async function signIn(service: Service, username = 'hollisvane', password = PASSWORD) {
  const { access_token } = (await fetchToken(service, username, password)).json();
  const send = async <Body = ErrorResponseBody>(
    method: Method,
    path: string,
    payload?: object,
  ): Promise<ClientResponse<Body>> => {
    const headers = { authorization: `Bearer ${access_token}` };
    const response = await service.inject({ method, url: `/api${path}`, headers, payload });
    return { status: response.statusCode, body: response.json() };
  };
  const succeed =
    (method: Method) =>
    async <Body>(path: string, payload?: object) => {
      const { status, body } = await send<Body>(method, path, payload);
      if (status !== 200) throw new Error(`${method} ${path}: ${status} ${JSON.stringify(body)}`);
      return body;
    };
  return {
    send,
    get: succeed('GET'),
    post: succeed('POST'),
    put: succeed('PUT'),
    patch: succeed('PATCH'),
    remove: succeed('DELETE'),
  };
}

export type Client = Awaited<ReturnType<typeof signIn>>;

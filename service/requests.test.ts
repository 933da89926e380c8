import type { MyProfile } from '@/api/records/profile';

import { fetchToken, PHOTO, signIn, startService, TODAY, upload } from './testing/signIn';

const refresh = (token: string) => ({
  method: 'POST' as const,
  url: '/api/auth/token',
  headers: { 'content-type': 'application/x-www-form-urlencoded' },
  payload: `refresh_token=${token}&grant_type=refresh_token&client_id=test`,
});

test('a token is valid until it expires, and a refresh returns a complete new one', async () => {
  const { service } = startService();
  const first = (await fetchToken(service, 'hollis.vane+cellar@example.com')).json();
  const request = (token: string) =>
    service.inject({ url: '/api/my/friends', headers: { authorization: `Bearer ${token}` } });
  expect((await request(first.access_token)).statusCode).toBe(200);

  await service.inject({ method: 'POST', url: '/standin/tokens', payload: { expireNow: true } });
  expect(await request(first.access_token)).toMatchObject({ statusCode: 401, body: '{"error":"invalid_token"}' });

  const second = (await service.inject(refresh(first.refresh_token))).json();
  expect(Object.keys(second).sort()).toEqual([
    'access_token',
    'expires_at',
    'expires_in',
    'refresh_token',
    'token_type',
  ]);
  expect((await request(second.access_token)).statusCode).toBe(200);

  // Rejected requests are logged too.
  const log: { path: string }[] = (await service.inject('/standin/requests')).json();
  expect(log.filter(({ path }) => path === '/api/my/friends')).toHaveLength(3);

  await service.inject({ method: 'POST', url: '/standin/tokens', payload: { refuseRefresh: true } });
  expect((await service.inject(refresh(second.refresh_token))).statusCode).toBe(400);
});

test('a rejected sign-in distinguishes an unknown member from a wrong password', async () => {
  const { service } = startService();
  expect((await fetchToken(service, 'nobody')).json()).toHaveProperty('error_data.username');
  const wrong = await fetchToken(service, 'hollisvane', 'corkscrew');
  expect(wrong.statusCode).toBe(400);
  expect(wrong.json()).toMatchObject({ error: 'invalid_grant' });
  expect(wrong.json()).not.toHaveProperty('error_data');
});

/** Shared by tests whose requests don't affect each other. */
const shared = startService();

test.each([
  [501, 'GET', '/my/cellar', undefined],
  [501, 'PATCH', '/my/wines', undefined],
  [404, 'GET', '/wines/1', undefined],
  [400, 'GET', '/search/users?q=caf%25C3%25A9&limit=10&offset=0', undefined],
  [400, 'POST', '/wines/112015/like', {}],
  [400, 'POST', '/wines/112015/like', { likeIt: 1, likeit: 1 }],
  [400, 'POST', '/social/fan', { iUser: '105' }],
  [400, 'PUT', '/wines/112015/notes/3001/vote', { helpful: 1 }],
  [400, 'PUT', '/v2/settings/alerts', { siteNews: false, productTips: false }],
  [400, 'GET', '/options/wine/regions?country=France', undefined],
  [
    400,
    'POST',
    '/bottles/cellar/wine/112015/consume',
    { inventory: [10001], consumptionType: 1, consumptionDate: TODAY, consumptionRevenue: 5 },
  ],
  [400, 'PATCH', '/bulk-imports', { imports: [{ iBulkImport: 4001, BottleState: 1, BottleCost: null }] }],
  [400, 'PATCH', '/bulk-imports', { imports: [{ iBulkImport: 4001, BottleState: 1, DeliveryDate: '2001-02-03' }] }],
  [400, 'PATCH', '/bulk-imports', { imports: [{ iBulkImport: 4001, BottleState: 0, ConsumptionDate: '2025-06-24' }] }],
] as const)('responds with %i to %s %s %j, and logs it', async (status, method, path, body) => {
  const { send } = await signIn(shared.service);
  expect((await send(method, path, body)).status).toBe(status);
  expect(shared.reports.at(-1)).toContain(`${status} ${method} /api${path}`);
});

test.each([
  // An unencoded "&", and a text that only looks encoded twice.
  ['GET', '/search/notes/all?iUser=0&q=Pellam & Roe&limit=50&offset=0', undefined],
  ['GET', `/search/users?q=${encodeURIComponent('100%cabernet')}&limit=50&offset=0`, undefined],
  // `null` means no price. Quick consumption sends a timestamp as its date.
  [
    'POST',
    '/bottles/wine/112015/consume',
    { iSize: 4, consumptionType: 6, consumptionDate: `${TODAY}T10:20:30.400Z`, bottleCost: null },
  ],
] as const)('accepts unusual input: %s %s', async (method, path, body) => {
  const { send } = await signIn(shared.service);
  expect(await send(method, path, body)).toMatchObject({ status: 200 });
});

const device: [string, string] = ['metadataString', '{}'];
const report: [string, string][] = [
  ['type', 'wine'],
  ['iWine', '112015'],
];

test.each<[status: number, path: string, what: string, parts: Parameters<typeof upload>[0]]>([
  [200, '/support/new-ticket', 'all parts', [['images', PHOTO], device, ...report, ['comments', 'Blurred']]],
  [
    200,
    '/support/new-ticket',
    'fields that are empty or missing',
    [device, ['type', 'labelImage'], ['iWine', '112015'], ['imageType', ''], ['comments', 'Not this wine']],
  ],
  [200, '/support/new-ticket', 'no type', [device, ['comments', 'Help!']]],
  [
    400,
    '/support/new-ticket',
    'a field of another type of report',
    [device, ...report, ['iNote', '3001'], ['comments', 'Hm']],
  ],
  [400, '/support/new-ticket', 'its comments before the type', [device, ['comments', 'Blurred'], ...report]],
  [400, '/images/wine/search', 'a photo alone', [['image', PHOTO]]],
  [
    400,
    '/images/wine/search',
    'a file that is not a picture',
    [
      ['image', Buffer.from('{"uri":"file:///1.jpg"}')],
      ['groupByWine', 'true'],
    ],
  ],
])('responds with %i to an upload to %s with %s', async (status, path, _what, parts) => {
  const { send } = await signIn(shared.service);
  expect(await send('POST', path, upload(parts))).toMatchObject({ status });
});

test.each([
  [400, 'GET', '/s/%E2%80%99'],
  [404, 'PUT', '/standin/records/constructor'],
] as const)('responds with %i to %s %s', async (statusCode, method, url) => {
  const payload = method === 'PUT' ? [{}] : undefined;
  expect(await shared.service.inject({ method, url, payload })).toMatchObject({ statusCode });
});

test('allows requests from any origin', async () => {
  const { service } = startService();
  const headers = { origin: 'http://localhost:8081' };
  const preflight = await service.inject({ method: 'OPTIONS', url: '/api/my/wines', headers });
  expect(preflight.statusCode).toBe(204);
  const rejected = await service.inject({ url: '/api/my/profile', headers });
  expect(rejected.headers).toMatchObject({
    'access-control-allow-origin': 'http://localhost:8081',
    'access-control-allow-credentials': 'true',
  });
});

test('sends a planned response as often as requested, then the real one', async () => {
  const { service } = startService();
  const { send } = await signIn(service);
  const payload = { method: 'GET', path: '/wines/*', status: 503, body: { error: 'tired' }, times: 2 };
  await service.inject({ method: 'POST', url: '/standin/next', payload });
  const responses = [];
  for (let count = 0; count < 3; count++) responses.push((await send('GET', '/wines/112015')).status);
  expect(responses).toEqual([503, 503, 200]);
  expect((await service.inject('/standin/requests')).json()).toContainEqual(
    expect.objectContaining({ method: 'GET', path: '/api/wines/112015' }),
  );
});

test('a new member needs a unique name, can sign in, and verifies the e-mail address', async () => {
  const { service, reports } = startService();
  const account = {
    fullname: 'Wren Tallow',
    email: 'wren@example.com',
    user: 'wrentallow',
    acceptTerms: '1',
    locale: 'en-GB',
    password: 'quince',
    metadata: { campaign: 'Android_RNA', referrer: '', iWine: '' },
  };
  const signUp = () => service.inject({ method: 'POST', url: '/api/users', payload: account });
  const check = async () =>
    (await service.inject({ method: 'HEAD', url: '/api/users?username=WrenTallow' })).statusCode;
  expect(await check()).toBe(204);
  expect((await signUp()).statusCode).toBe(200);
  expect(await check()).toBe(200);
  expect((await signUp()).json()).toHaveProperty('error_data.user.msg', 'This handle is already in use.');
  expect((await fetchToken(service, 'wrentallow', 'quince')).statusCode).toBe(200);

  const [, token] = /^Mail to wren@example.com: .*Token=(.+)$/.exec(reports[0] ?? '') ?? [];
  const member = await signIn(service, 'wrentallow', 'quince');
  await member.post('/users/email/verification', { token });
  expect(await member.get('/my/profile')).toMatchObject({ isEmailValid: true });
  expect(await member.send('POST', '/users/email/verification', { token })).toMatchObject({ status: 400 });
});

test("a new e-mail address must be verified, and a name must not be another member's name or address", async () => {
  const { service, reports } = startService();
  const member = await signIn(service);
  for (const name of ['mirelda', ' Mirelda ', 'MIRELDA@example.com', ' ']) {
    expect(await member.send('PUT', '/my/profile', { name })).toMatchObject({ body: { error_data: { name: {} } } });
  }
  const email = 'hollis@example.com';
  await member.put('/my/profile', { email, name: email });
  expect(await member.get('/my/profile')).toMatchObject({ Email: email, Name: email, isEmailValid: false });
  const [, token] = /^Mail to hollis@example.com: .*Token=(.+)$/.exec(reports.at(-1) ?? '') ?? [];

  await member.put('/my/profile', { email: 'vane@example.com' });
  expect(await member.send('POST', '/users/email/verification', { token })).toMatchObject({ status: 400 });
});

test('links to third-party pages open a replacement at 127.0.0.1', async () => {
  const { get } = await signIn(shared.service);
  const { link } = await get<{ link: string }>('/frill/link');
  expect(link).toMatch(/^http:\/\/127\.0\.0\.1.*\/web\/feedback/);
  expect((await shared.service.inject(new URL(link).pathname)).statusCode).toBe(200);
});

test('the website signs members in with the hash of their current password', async () => {
  const { service } = startService();
  const { get, put } = await signIn(service);
  await put('/my/profile', { name: 'Søren Æble ’65' });
  const request = async (hash: string) => {
    const cookie = `PWHash=${hash}; User=${encodeURIComponent('Søren Æble ’65')}`;
    return service.inject({ url: '/web/m/gettoken/', headers: { cookie } });
  };
  const before = await get<MyProfile>('/my/profile');
  await put('/my/profile', { password: 'quince' });
  expect((await request(before.PWHash!)).statusCode).toBe(404);

  const { token } = (await request((await get<MyProfile>('/my/profile')).PWHash!)).json();
  const url = `/web/m/v2/signin/sso?token=${token}&redir=${encodeURIComponent('/list?q=rosé&mp=rna')}`;
  const { headers } = await service.inject(url);
  expect(headers.location).toBe('/web/list?q=ros%C3%A9&mp=rna');
  const page = await service.inject({
    url: headers.location ?? '',
    headers: { cookie: String(headers['set-cookie']) },
  });
  expect(page.body).toContain('signed in as Søren Æble ’65');
});

import { fixtureClient } from './fixtureClient';

it.each([
  ['wines', [{ id: 1 }, { id: 2 }, { id: 3 }]],
  ['/auth/token', { token_type: 'Bearer', expires_in: 86400 }],
  ['/my/profile', { iUser: expect.any(Number) as number }],
  ['/bulk-imports', { Summary: { Count: 7 } }],
  ['/bulk-imports/4705911', { iBulkImport: 4705911 }],
  ['/bulk-imports/batches', { Summary: { Count: 3 } }],
])('returns the sample for %s', async (path, sample) => {
  expect(await fixtureClient.get(path)).toMatchObject({ ok: true, data: sample });
});

it.each(['/wines', 'wines?q=rioja', '/bulk-imports?Source=BRISK'])('returns no data for %s', async (path) => {
  expect(await fixtureClient.post(path)).toMatchObject({ ok: true, data: undefined });
});

import { signIn, startService, TODAY } from './testing/signIn';

const period = { beginDate: '2025-06-01', endDate: TODAY };

test('omits empty fields', async () => {
  const { get } = await signIn(startService().service);
  expect(await get('/my/profile')).not.toHaveProperty('DreamWine');
});

test('sends strings and null with otherForms, except in planned responses', async () => {
  const { service } = startService({ otherForms: true });
  const { get, post } = await signIn(service);
  expect(await get('/my/profile')).toMatchObject({ iUser: '101', DreamWine: null });
  expect(await post('/my/wines', { iWine: 131001 })).toMatchObject({
    Summary: { Purchased: '334' },
    Results: [{ iBottle: '10014', Location: null, Vintage: '1001' }],
  });
  expect(await post('/my/activity/social', period)).toMatchObject({ 0: { iUser: '102' }, nobody: null });
  expect(await get('/bottles/10014')).toMatchObject({ iBottle: '10014' });

  const payload = { method: 'GET', path: '/my/profile', body: { iUser: 7, City: '' } };
  await service.inject({ method: 'POST', url: '/standin/next', payload });
  expect(await get('/my/profile')).toEqual(payload.body);
});

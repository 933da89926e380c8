import { startService } from './testing/signIn';

const { service } = startService();

test('draws different labels and members differently, and the same one identically', async () => {
  const names = [
    'labels/label-11',
    'labels/label-11-2',
    'labels/label-12',
    'labels/label-101',
    'photos/member-101',
    'photos/member-102',
  ];
  const draw = async (name: string) => (await service.inject(`/images/${name}.jpg`)).rawPayload.toString('base64');
  const pictures = await Promise.all(names.map(draw));
  expect(new Set(pictures).size).toBe(names.length);
  expect(await draw('labels/label-11')).toBe(pictures[0]);
});

test.each(['labels/label-9', 'labels/none', 'photos/member-999'])('returns 404 for picture %s', async (name) => {
  expect(await service.inject(`/images/${name}.jpg`)).toMatchObject({ statusCode: 404 });
});

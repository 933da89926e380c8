import { editImage } from '.';
import { cleanupImagePath } from './cleanupImagePath';
import { resizeImage } from './resizeImage';

jest.mock('.', () => ({ editImage: jest.fn() }));

const area = (originX: number, originY: number, width: number, height = width) => ({ originX, originY, width, height });

it.each([
  ['a wide photo', [4000, 3000], { width: 1024 }],
  ['a tall photo', [3000, 4000], { height: 1024 }],
  ['a large square', [1500, 1500], { width: 1024 }],
  ['a square that just fits', [1024, 1024], undefined],
  ['a small photo', [1000, 800], undefined],
])('limits %s to 1024 pixels', async (_, [width = 0, height = 0], size) => {
  await resizeImage({ asset: { uri: 'file:///a.png', width, height } });
  expect(editImage).toHaveBeenCalledWith({ uri: 'file:///a.png', crop: undefined, size, compress: 1 });
});

it.each([
  ['crops to the requested area', area(12.4, 300, 2000), area(12, 300, 2000), undefined],
  ['moves an area into the photo', area(-8, -12, 2000), area(0, 0, 2000), undefined],
  ['moves an area back from the far edges', area(1500, 2100, 2000), area(1000, 2000, 2000), undefined],
  ['scales down a large square', area(10, 0, 2975), area(10, 0, 2975), { width: 2500 }],
  [
    'keeps the aspect ratio of a square that is larger than the photo',
    area(-50, 0, 3100),
    area(0, 0, 3000),
    { width: 2500 },
  ],
])('%s', async (_, crop, expected, size) => {
  await resizeImage({ asset: { uri: 'file:///a.jpg', width: 3000, height: 4000 }, crop, compress: 0.7 });
  expect(editImage).toHaveBeenCalledWith({ uri: 'file:///a.jpg', crop: expected, size, compress: 0.7 });
});

it.each([
  ['/data/cache/a.jpg', 'file:///data/cache/a.jpg'],
  ['file:///data/cache/a.jpg', 'file:///data/cache/a.jpg'],
  ['blob:http://localhost/1f', 'blob:http://localhost/1f'],
  ['content://media/7', 'content://media/7'],
])('returns the URI of %s', (path, url) => expect(cleanupImagePath(path)).toBe(url));

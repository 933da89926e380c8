import { isServicePicture } from './imageUrls';

jest.mock('./configuration', () => ({
  configuration: { qv: { domain: 'quorvel.com', imageBaseUrl: 'https://pictures.example/images' } },
}));

it.each([
  ['https://quorvel.com/a.png', true],
  ['http://cdn.Quorvel.com/a.png', true],
  ['https://pictures.example/images/labels/1.jpg', true],
  ['https://notquorvel.com/a.png', false],
  ['https://quorvel.com.evil.example/a.png', false],
  ['https://quorvel.com@evil.example/a.png', false],
  ['https://quorvel.com\\@evil.example/a.png', false],
  ['//quorvel.com/a.png', false],
  ['data:image/png;base64,AA', false],
  ['https://', false],
])('%s is a picture of the service: %s', (url, isOwn) => {
  expect(isServicePicture(url)).toBe(isOwn);
});

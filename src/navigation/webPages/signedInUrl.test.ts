import { getRedirectTarget, getSignedInUrl, isServiceLink } from './signedInUrl';

jest.mock('@/platform/configuration', () => ({
  configuration: {
    qv: {
      apiBaseURI: 'https://api.quorvel.com',
      desktopBaseURI: 'https://www.quorvel.com',
      domain: 'quorvel.com',
      supportUrl: 'https://support.quorvel.com/',
    },
  },
}));

it.each([
  ['https://www.quorvel.com/m/terms', true],
  ['https://SHARE.Quorvel.com/wine/5', true],
  ['https://support.quorvel.com/article/5', false],
  ['https://shop.example/?from=quorvel.com', false],
  ['https://quorvel.com.shop.example/', false],
  ['https://quorvel.com@shop.example/', false],
  ['https://notquorvel.com/', false],
  ['mailto:help@quorvel.com', false],
])('knows whether %s is a page of the service: %s', (link, expected) => {
  expect(isServiceLink(link)).toBe(expected);
});

it.each([
  ['https://www.quorvel.com/m/terms', {}, '/m/terms?mp=rna'],
  ['https://www.quorvel.com', {}, '/?mp=rna'],
  ['https://www.quorvel.com///shop.example/x', {}, '/shop.example/x?mp=rna'],
  ['https://www.quorvel.com/list?iWine=5', { size: '1.5 L' }, '/list?iWine=5&mp=rna&size=1.5+L'],
  ['https://www.quorvel.com/winelist.asp', { font: 'Lora & co', mp: 'x' }, '/winelist.asp?mp=x&font=Lora+%26+co'],
])('redirects from %s with %o to %s', (link, data, target) => {
  expect(getRedirectTarget(link, data)).toBe(target);
});

it('encodes the target as one param of the sign-in URL', () => {
  expect(getSignedInUrl('t', '/m/terms?mp=rna')).toBe(
    'https://www.quorvel.com/m/v2/signin/sso?token=t&redir=%2Fm%2Fterms%3Fmp%3Drna',
  );
});

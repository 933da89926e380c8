import { resolveAppPath } from './resolveAppPath';

it.each([
  ['search?queryParam=a%26b', { route: 'search', params: { queryParam: 'a&b' } }],
  ['/(authed)/(content)/wine/detailsRedesign?wineId=5', { route: 'wine/detailsRedesign', params: { wineId: '5' } }],
  ['/(home)', { route: '(home)', params: {} }],
  ['forward/profile/103', { link: '/forward/profile/103' }],
  ['/(authed)/(content)/(tabs)/(home)/(links)/w?5', { link: '/w?5' }],
  ['https://example.com/home', undefined],
  ['/(authed)', undefined],
  ['', undefined],
])('resolves %j', (url, target) => expect(resolveAppPath(url)).toEqual(target));

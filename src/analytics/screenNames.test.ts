import { getMeta } from './getMeta';
import { getAnalyticsScreenName } from './screenNames';

it.each([
  ['/bottles', 'MyBottles'],
  ['bottles', 'MyBottles'],
  ['auth/contactUs', 'ContactUs'],
  ['profile/contactUs', 'ContactUs'],
  ['/cellarChat', '/cellarChat'],
  ['toString', 'toString'],
])('reports the path %s as %s', (path, name) => expect(getAnalyticsScreenName(path)).toBe(name));

it.each([
  ['/wine/details', { screen_name: '/wine/details', category: 'wine details' }],
  [
    'selectedBottlesSheet',
    { screen_name: 'selectedBottlesSheet', category: 'consume bottles', label: 'Bottle Selections' },
  ],
  ['home', { screen_name: 'home' }],
  [undefined, {}],
])('returns the properties of events about %s', (route, meta) => expect(getMeta(route)).toEqual(meta));

import { getScreenView } from './screenView';

const plain = { category: 'navigation', action: 'view', entity: 'screen' };
const reportMeta = { category: 'report', entity: 'sheet', container_name: 'report sheet', label: 'Report an Issue' };

it.each([
  ['a plain screen', 'home', {}, { ...plain, screen_name: 'home' }],
  ['my own profile', 'profile/my', { userId: '3' }, { ...plain, screen_name: 'profile/my', iUser: 7 }],
  [
    'a wine, by its params',
    'wine/details',
    { wineId: '12', title: 'Riesling' },
    { ...plain, screen_name: 'wine/details', iWine: 12, label: 'Riesling' },
  ],
  [
    'a sheet with its own analyticsMeta',
    'reportAnIssue',
    { title: 'Sheet', analyticsMeta: JSON.stringify(reportMeta) },
    { ...plain, ...reportMeta, screen_name: 'reportAnIssue' },
  ],
  [
    'a screen with invalid params',
    'user/profile',
    { wineId: 'abc', userId: ['1', '2'], analyticsMeta: '{' },
    { ...plain, screen_name: 'user/profile' },
  ],
  [
    'a screen with an invalid analyticsMeta',
    'home',
    { analyticsMeta: JSON.stringify({ category: 5 }) },
    { ...plain, screen_name: 'home' },
  ],
])('describes %s', (_, screenName, params, view) => {
  expect(getScreenView(screenName, params, 7)).toEqual(view);
});

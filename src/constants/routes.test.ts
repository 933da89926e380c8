import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { isRoute, isTabRoute, ROUTES } from './routes';

it('recognizes the names of routes and of tabs', () => {
  expect(['home', '(home)', '/home', 'wine', 'toString'].map(isRoute)).toEqual([true, true, false, false, false]);
  expect(['(search)', '(tabs)/(home)/home', 'search', '(filters)'].map(isTabRoute)).toEqual([true, true, false, false]);
});

const folder = join(__dirname, '../app');

/** The names of the route files: their paths without groups, `index` and the extension. */
const routeFiles = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file))
  .map((file) =>
    file
      .replace(/\.tsx?$/, '')
      .split(/[\\/]/)
      .filter((part) => !part.startsWith('(') && part !== 'index')
      .join('/'),
  );

it('names only routes that exist', () => {
  const folders: string[] = [ROUTES.ACTION_STACK, ROUTES.AUTH_STACK];
  const reportedOnly: string[] = [ROUTES.EVENT_ACTION, ROUTES.WINE_DETAILS_ABOUT];
  const known = new Set([...routeFiles, ...folders, ...reportedOnly]);
  expect(Object.values(ROUTES).filter((name) => !name.startsWith('(') && !known.has(name))).toEqual([]);
});

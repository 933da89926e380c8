import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { getStateFromPath } from 'expo-router/build/fork/getStateFromPath';
import { getReactNavigationConfig } from 'expo-router/build/getReactNavigationConfig';
import { getRoutes } from 'expo-router/build/getRoutes';

import { ROUTES } from '@/constants/routes';

import { narrowRoutes } from './quickRouteSearch';

const folder = join(__dirname, '../../app');
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file))
  .map((file) => `./${file.replaceAll('\\', '/')}`);
const readAnchor = (file: string) => /anchor: '(.+?)'/.exec(readFileSync(join(folder, file), 'utf8'))?.[1];
const readFile = Object.assign(
  (file: string) => ({ default: () => null, unstable_settings: { anchor: readAnchor(file) } }),
  { keys: () => files, resolve: (file: string) => file, id: 'app' },
);
const app = getReactNavigationConfig(getRoutes(readFile as never, { ignoreEntryPoints: true })!, true);

const paths = [
  ...Object.values(ROUTES).map((name) => `/${name}?wineId=7&text=a%2Fb#end`),
  ...['/', '', '/wine', '/wine/', '/wine/unknown', '/nowhere/at/all', '/(tabs)/(search)/search', '/home/../search'],
  ...['/wine.asp?iWine=7', '/m/wines/7', '/m', '/forward/bottles/add/7', '/forward/search/a%20b', '/HOME', '//wine'],
];
const places = [[], ['(authed)', '(content)', '(tabs)', '(profile)', 'profile', 'my']];

it('finds the same screens as with all routes, from any screen', () => {
  for (const path of paths) {
    const routes = { ...app, screens: narrowRoutes(app.screens as never, path) };
    for (const place of places) {
      expect([path, getStateFromPath(path, routes as never, place)]).toEqual([
        path,
        getStateFromPath(path, app as never, place),
      ]);
    }
  }
});

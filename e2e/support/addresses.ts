import { readdirSync } from 'node:fs';

/** Every address that the route files make, with a word in place of each path parameter. */
export const addresses = readdirSync('src/app', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !file.endsWith('_layout.tsx'))
  .map((file) => file.replaceAll('\\', '/').replace('.tsx', ''))
  .map((file) => file.split('/').filter((part) => !/^(\(.*\)|index)$/.test(part)))
  .map((parts) => `/${parts.map((part) => part.replace(/^\[.*\]$/, 'nonsense')).join('/')}`)
  .sort();

const GROUP = 8;

/** As many as one test opens. */
export const inGroups = (list: readonly string[]) =>
  Array.from({ length: Math.ceil(list.length / GROUP) }, (_, index) => list.slice(index * GROUP, (index + 1) * GROUP));

import { readdirSync } from 'node:fs';

/** The path of every route file, with a dummy for each path parameter. */
export const paths = readdirSync('src/app', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !file.endsWith('_layout.tsx'))
  .map((file) => file.replaceAll('\\', '/').replace('.tsx', ''))
  .map((file) => file.split('/').filter((part) => !/^(\(.*\)|index)$/.test(part)))
  .map((parts) => `/${parts.map((part) => part.replace(/^\[.*\]$/, 'nonsense')).join('/')}`)
  .sort();

const GROUP = 8;

/** Splits the paths into one group per test. */
export const inGroups = (list: readonly string[]) =>
  Array.from({ length: Math.ceil(list.length / GROUP) }, (_, index) => list.slice(index * GROUP, (index + 1) * GROUP));

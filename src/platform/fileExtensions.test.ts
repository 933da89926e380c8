import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(__dirname, '..');

it('finds beside each file for browsers one with the same ending: without it the bundler would take the one for phones', () => {
  const files = readdirSync(folder, { encoding: 'utf8', recursive: true }).filter((file) => /\.web\.tsx?$/.test(file));
  expect(files.length).toBeGreaterThan(0);
  expect(files.filter((file) => !existsSync(join(folder, file.replace('.web.', '.'))))).toEqual([]);
});

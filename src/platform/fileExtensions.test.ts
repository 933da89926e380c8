import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(__dirname, '..');

it('finds a counterpart with the same extension for each .web file: otherwise the bundler would use the native one', () => {
  const files = readdirSync(folder, { encoding: 'utf8', recursive: true }).filter((file) => /\.web\.tsx?$/.test(file));
  expect(files.length).toBeGreaterThan(0);
  expect(files.filter((file) => !existsSync(join(folder, file.replace('.web.', '.'))))).toEqual([]);
});

// Writes the browser build into a folder, `dist-web` if none is given.
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdir, readFile, writeFile } from 'node:fs/promises';

import { FIRST_OWN_MODULE } from './moduleNumbers.js';

const folder = process.argv[2] ?? 'dist-web';
execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', folder], { stdio: 'inherit' });

const page = `${folder}/index.html`;
const html = await readFile(page, 'utf8');

function findScript(name) {
  const found = new RegExp(`<script src="([^"]*/${name}-[^"]*)" defer></script>`).exec(html);
  if (!found) throw new Error(`${page} asks for no file ${name}: look how the bundler names it now`);
  return found;
}

// The bundler lets every start wait for the code that only other screens share. `index.js` asks for it when it is needed.
const [sharedScript, shared] = findScript('__common');

// Two thirds of the first file are packages. In a file of their own they needn't be loaded anew after an update.
const [startScript, start] = findScript('index');
const modules = (await readFile(folder + start, 'utf8')).split(/^(?=__d\()/m);
const numberOf = (module) => Number(/,(\d+),\[[^[\]]*\]\);\s*$/.exec(module)?.[1] ?? FIRST_OWN_MODULE);
const isOwn = (module) => numberOf(module) >= FIRST_OWN_MODULE;
// They stand in the order in which the app asks for them, which changes with its code.
const packages = modules
  .filter((module) => !isOwn(module))
  .sort((one, other) => numberOf(one) - numberOf(other))
  .join('');
const path = start.replace(/index-.*/, `packages-${createHash('md5').update(packages).digest('hex')}.js`);
await writeFile(folder + path, packages);
await writeFile(folder + start, modules.filter(isOwn).join(''));
await writeFile(
  page,
  html
    .replace(sharedScript, `<script>window.sharedCode = ${JSON.stringify(shared)};</script>`)
    .replace(startScript, `<script src="${path}" defer></script>${startScript}`),
);

// Chromium then compiles them beside the start, as they arrive, and keeps the result. Otherwise it compiles each function
// at its first call: on cheap phones the first menu took half as long again. Other browsers see a comment.
const code = `${folder}/_expo/static/js/web`;
for (const file of await readdir(code)) {
  await writeFile(`${code}/${file}`, `//# allFunctionsCalledOnLoad\n${await readFile(`${code}/${file}`, 'utf8')}`);
}

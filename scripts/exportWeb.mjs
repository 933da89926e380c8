// Writes the browser build into a folder, `dist-web` if none is given.
import { execFileSync } from 'node:child_process';
import { readdir, readFile, writeFile } from 'node:fs/promises';

const folder = process.argv[2] ?? 'dist-web';
execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', folder], { stdio: 'inherit' });

// The bundler lets every start wait for the code that only other screens share. `index.js` asks for it when it is needed.
const page = `${folder}/index.html`;
const html = await readFile(page, 'utf8');
const postponed = html.replace(
  /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
  (_, path) => `<script>window.sharedCode = ${JSON.stringify(path)};</script>`,
);
if (postponed === html) throw new Error(`${page} asks for no shared code: look how the bundler names it now`);
await writeFile(page, postponed);

// Chromium then compiles them beside the start, as they arrive, and keeps the result. Otherwise it compiles each function
// at its first call: on cheap phones the first menu took half as long again. Other browsers see a comment.
const code = `${folder}/_expo/static/js/web`;
for (const file of await readdir(code)) {
  await writeFile(`${code}/${file}`, `//# allFunctionsCalledOnLoad\n${await readFile(`${code}/${file}`, 'utf8')}`);
}

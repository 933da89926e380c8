// Writes the browser build into a folder, `dist-web` if none is given.
import { execFileSync } from 'node:child_process';
import { readFile, writeFile } from 'node:fs/promises';

const folder = process.argv[2] ?? 'dist-web';
execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', folder], { stdio: 'inherit' });

// The bundler lets every start wait for the code that only other screens share. At home `index.js` asks for it later.
const page = `${folder}/index.html`;
const html = await readFile(page, 'utf8');
const postponed = html.replace(
  /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
  (_, path) => `<script>
      if (/^\\/(home)?$/.test(location.pathname)) window.sharedCode = '${path}';
      else document.write('<script src="${path}" defer><\\/script>');
    </script>`,
);
if (postponed === html) throw new Error(`${page} asks for no shared code: look how the bundler names it now`);
await writeFile(page, postponed);

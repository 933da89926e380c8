// Writes the table of open-source notices: a row for each package in the phone bundles of the last `npm test`.
// `--check` only reports where the table differs. Both fail if a store app may not include a licence.
import fs from 'node:fs';

const BUNDLES = 'dist-phones/_expo/static/js';
const TABLE = 'src/features/settings/notices/notices.json';

/** Licences that a store app may include. Read a new one before you add it. */
const LICENCES = ['0BSD', 'Apache-2.0', 'BSD-2-Clause', 'BSD-3-Clause', 'ISC', 'MIT', 'OFL-1.1'];

/** The app includes it as the icon font, so it isn't in the bundles. */
const ICON_SET = 'node_modules/@phosphor-icons/core';

const PACKAGE_FOLDER = /(?<=^\/)node_modules\/(.*\/node_modules\/)?(@[^/]+\/)?[^/]+/;

const readJson = (file) => JSON.parse(fs.readFileSync(file, 'utf8'));

function findShippedFolders() {
  const files = fs.existsSync(BUNDLES) ? fs.readdirSync(BUNDLES, { recursive: true }) : [];
  const maps = files.filter((file) => file.endsWith('.map'));
  if (!maps.length) throw new Error('There are no phone bundles yet: `npm test` makes them.');
  const sources = maps.flatMap((file) => readJson(`${BUNDLES}/${file}`).sources);
  return [...new Set([ICON_SET, ...sources.flatMap((source) => source.match(PACKAGE_FOLDER)?.[0] ?? [])])];
}

/** Packages specify their repository in many formats, most of which browsers can't open. */
function toWebUrl({ repository = '' }) {
  const url = (repository.url ?? repository)
    .replace(/^git\+/, '')
    .replace(/^(ssh:\/\/)?git@([^:/]+)[:/]/, 'https://$2/')
    .replace(/^(git|http):\/\//, 'https://')
    .replace(/^(github:)?(?=[\w.-]+\/[\w.-]+$)/, 'https://github.com/')
    .replace(/(\.git|\/tree\/.*)$/, '');
  return url.startsWith('https://') ? url : undefined;
}

/** One accepted licence is enough if there is a choice. */
function isAccepted(licence) {
  const isKnown = (name) => LICENCES.includes(name);
  const names = licence.replace(/[()]/g, '').split(/ AND | OR /);
  return licence.includes(' OR ') && !licence.includes(' AND ') ? names.some(isKnown) : names.every(isKnown);
}

const shipped = findShippedFolders()
  // The copy that the app itself imports comes before the nested copies of other packages.
  .sort((a, b) => a.length - b.length || (a < b ? -1 : 1))
  .map((folder) => {
    const manifest = readJson(`${folder}/package.json`);
    return {
      name: manifest.name,
      key: `${manifest.name}@${manifest.version}`,
      licence: typeof manifest.license === 'string' ? manifest.license : 'UNKNOWN',
      repository: toWebUrl(manifest),
      isPartOfRepository: !!manifest.repository?.directory,
      licenceFile: fs.readdirSync(folder).find((file) => /^licen[cs]e(\W|$)/i.test(file)),
    };
  });

const rows = [...new Map(shipped.toReversed().map((entry) => [entry.name, entry])).values()];

function findLicence({ name, repository, isPartOfRepository, licenceFile }) {
  // Packages of a monorepo contain a copy of its licence, which may be anywhere in the repository.
  const isShared = isPartOfRepository || rows.some((other) => other.name !== name && other.repository === repository);
  const isFound = licenceFile && !isShared && repository?.startsWith('https://github.com/');
  return isFound ? `${repository}/blob/HEAD/${licenceFile}` : repository;
}

const table = Object.fromEntries(
  rows
    .sort((a, b) => (a.key < b.key ? -1 : 1))
    .map((row) => [
      row.key,
      { licenses: row.licence, repository: row.repository, licenseUrl: findLicence(row), parents: 'quorvel' },
    ]),
);

const problems = [
  ...shipped
    .filter(({ licence }) => !isAccepted(licence))
    .map(({ key, licence }) => `${key} has the licence "${licence}", which no store app is known to carry.`),
  ...rows.filter(({ repository }) => !repository).map(({ key }) => `${key} names no web address.`),
];

if (process.argv.includes('--check')) {
  const written = readJson(TABLE);
  const isSame = (key) => JSON.stringify(written[key]) === JSON.stringify(table[key]);
  const differing = Object.keys({ ...written, ...table }).filter((key) => !isSame(key));
  if (differing.length) problems.push(`Not as shipped: ${differing.join(', ')}. \`npm run notices\` mends the table.`);
} else {
  fs.writeFileSync(TABLE, `${JSON.stringify(table, null, 2)}\n`);
}

for (const problem of problems) console.error(problem);
process.exitCode = problems.length ? 1 : 0;

import { readNotices } from './readNotices';

const notice = { licenses: 'MIT', repository: '', licenseUrl: '', parents: 'quorvel' };

it.each([
  ['luxon@3.7.2', 'luxon', '3.7.2'],
  ['@expo/ui@56.0.26-rc.1', '@expo/ui', '56.0.26-rc.1'],
])('reads name and version of %s', (key, name, version) => {
  expect(readNotices({ [key]: notice })).toEqual([{ ...notice, key, name, version }]);
});

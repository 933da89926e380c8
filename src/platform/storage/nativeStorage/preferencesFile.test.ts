import { readPreference, removePreference } from './preferencesFile';

const file = `<?xml version='1.0' encoding='utf-8' standalone='yes' ?>
<map>
    <string name="theme">dark</string>
    <string name="transition_token">{&quot;refresh_token&quot;:&quot;a&amp;b&#233;&quot;}</string>
</map>`;

it('reads a string from the preferences file', () => {
  expect(readPreference(file, 'transition_token')).toBe('{"refresh_token":"a&bé"}');
  expect(readPreference(file, 'other')).toBeNull();
});

it('removes one string and leaves the others', () => {
  const rest = removePreference(file, 'transition_token');
  expect(readPreference(rest, 'transition_token')).toBeNull();
  expect(readPreference(rest, 'theme')).toBe('dark');
});

import { getAccountChanges, getAccountValues, isNameChanged } from './accountValues';

const stored = getAccountValues({ FullName: 'Ada O&#8217;Hara', Email: 'ada@example.com', Name: 'Ada' });

it('sends a reverted field if an earlier request got no response', () => {
  expect(getAccountChanges(stored, stored, ['name'])).toEqual({ name: 'Ada' });
});

it.each([
  ['no unchanged field', {}, {}, false],
  ['no emptied field', { fullname: '' }, {}, false],
  ['a new name without the spaces around it', { name: 'Bea ' }, { name: 'Bea' }, true],
  ['a name in other capitals, which needs no check', { name: 'ADA' }, { name: 'ADA' }, false],
  [
    'a new password once, along with the other changes',
    { email: 'a@example.com', newPassword: 'quince', verifyPassword: 'quince' },
    { email: 'a@example.com', password: 'quince' },
    false,
  ],
])('sends %s', (_, input, changes, isChecked) => {
  const sent = getAccountChanges({ ...stored, ...input }, stored);
  expect(sent).toEqual(changes);
  expect(isNameChanged(sent, stored)).toBe(isChecked);
});

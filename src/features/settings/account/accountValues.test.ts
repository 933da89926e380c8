import { getAccountChanges, getAccountValues, isNameChanged } from './accountValues';

const held = getAccountValues({ FullName: 'Ada O&#8217;Hara', Email: 'ada@example.com', Name: 'Ada' });

it('sends a reverted field if an earlier request got no response', () => {
  expect(getAccountChanges(held, held, ['name'])).toEqual({ name: 'Ada' });
});

it.each([
  ['no unchanged field', {}, {}, false],
  ['no emptied field', { fullname: '' }, {}, false],
  ['a new name', { name: 'Bea' }, { name: 'Bea' }, true],
  ['a name in other capitals, which needs no check', { name: 'ADA' }, { name: 'ADA' }, false],
  [
    'a new password once, along with the other changes',
    { email: 'a@example.com', newPassword: 'quince', verifyPassword: 'quince' },
    { email: 'a@example.com', password: 'quince' },
    false,
  ],
])('sends %s', (_, typed, changes, isChecked) => {
  const sent = getAccountChanges({ ...held, ...typed }, held);
  expect(sent).toEqual(changes);
  expect(isNameChanged(sent, held)).toBe(isChecked);
});

import * as testIds from './testIds';

const { testCollectionWine, testDateSelectButton, testWineActionMenu, testWineCardActionMenu } = testIds;

it('keeps the ids that UI automation uses', () => {
  expect(testIds).toMatchObject({
    testAddVintageInput: 'add-vintage-input',
    testModalScreenHeaderXButton: 'modal-screen-header-x-button',
    testSaveButton: 'confirm-button',
    testConfirmButton: 'confirm-button',
    testSignInButton: 'signin-button',
    testDatePickerConfirmButton: 'date-picker-apply-button',
    testEmailErrorText: 'email-input-error-text',
  });
});

it('uses the local day as the id of a date', () => {
  expect(testDateSelectButton(new Date(2024, 2, 5))).toBe('2024-03-05');
  expect(testDateSelectButton(new Date(2024, 11, 31, 23, 59))).toBe('2024-12-31');
});

it.each([
  [testWineCardActionMenu, testWineActionMenu(123), testCollectionWine(123)],
  [testIds.testPendingBottle, 'bottle--1-0-input', 'bottle-1-0-input'],
  [testIds.testInMyCellarBottle, 'bottle-1-12-input', 'bottle--1-12-input'],
])('%s matches only ids of its own kind', (pattern, member, stranger) => {
  expect(member).toMatch(pattern);
  expect(stranger).not.toMatch(pattern);
});

import { getBiographyValue, getLocationValue, getUserRelationshipStatus } from './profileFields';

it.each([
  [{}, []],
  [{ iBuddyGiven: 5, iBuddyReceived: 7, iFavorite: 3 }, ['FRIEND', 'FOLLOWING']],
  [{ iBuddyGiven: 5, iBuddyReceived: 7, iBuddyDeclined: 1, iFavorite: 3 }, ['FOLLOWING']],
  [{ iBuddyGiven: 5, iBuddyReceived: 0, iIgnore: 2 }, ['FRIEND_REQUEST_OUTGOING', 'BLOCKED']],
  [{ iBuddyReceived: 7 }, ['FRIEND_REQUEST_INCOMING']],
])('reads the relationship from %j', (profile, kinds) => {
  expect(getUserRelationshipStatus(profile)).toEqual(kinds);
});

it('omits the placeholder texts of the service', () => {
  expect(getBiographyValue('Your bio here')).toBe('');
  expect(getLocationValue('Your current city or town', 'Alsace', null)).toBe('Alsace');
  expect(getLocationValue('Colmar ', ' ', 'France')).toBe('Colmar, France');
});

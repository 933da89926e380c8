import { createMigrate } from 'redux-persist';

import { myProfile, type ProfilePreferences } from '@/api/records/profile';
import { PriceDisplayOptions } from '@/constants/preferences';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { secureStore } from '@/platform/storage/secureStore';
import { addFields, migrateField } from '@/store/persistence/migrateFields';
import { persisted } from '@/store/persistence/persisted';
import { sliceStorage } from '@/store/persistence/sliceStorage';
import { resetOnSignIn } from '@/store/session/memberSession';
import { id, storedRecord } from '@/utils/parsing/schema';

import { defaultProfile, defaultProfilePreferences, type OwnProfile } from './defaultProfile';
import { initialConnections } from './myConnections';
import { userSlice, type UsersState } from './usersSlice';

const PASSWORD_HASH = 'profile.passwordHash';

const changeProfile = (change: (profile: Partial<OwnProfile>) => Partial<OwnProfile>) =>
  migrateField('myProfile', change);

function toPriceDisplay({ ShowPrice, ShowValue }: ProfilePreferences) {
  if (ShowPrice) return ShowValue ? PriceDisplayOptions.PRICE_AND_VALUE : PriceDisplayOptions.PRICE_ONLY;
  return ShowValue ? PriceDisplayOptions.VALUE_ONLY : PriceDisplayOptions.HIDE;
}

const migrations = {
  2: addFields({ pendingFriends: initialConnections.pendingFriends }),
  3: addFields({ outgoingFriendRequests: initialConnections.outgoingFriendRequests }),
  4: changeProfile((profile) => ({
    ...profile,
    Preferences: { ...profile.Preferences!, PriceDisplay: toPriceDisplay(profile.Preferences ?? {}) },
  })),
  5: changeProfile((profile) => ({
    ...defaultProfile,
    ...profile,
    Preferences: { ...defaultProfilePreferences, ...profile.Preferences },
  })),
};

const rows = sliceStorage(keyValueStore);

let storedHash: string | undefined;

/** Stores the password hash separately, in the device's secure storage. */
const usersStorage = {
  ...rows,
  async getItem(key: string) {
    const stored = await rows.getItem(key);
    const profile = stored?.myProfile as Partial<OwnProfile> | undefined;
    if (!profile) return stored;
    storedHash = (await secureStore.read(PASSWORD_HASH).catch(() => null)) ?? '';
    return { ...stored, myProfile: { ...profile, PWHash: storedHash } };
  },
  async setItem(key: string, slice: Partial<UsersState>) {
    const { PWHash = '', ...myProfile } = slice.myProfile ?? defaultProfile;
    await rows.setItem(key, { ...slice, myProfile });
    if (PWHash === storedHash) return;
    await secureStore.write(PASSWORD_HASH, PWHash || null);
    storedHash = PWHash;
  },
  async removeItem(key: string) {
    storedHash = undefined;
    await rows.removeItem(key);
  },
};

export const persistedUsersReducer = persisted(
  resetOnSignIn(userSlice.reducer),
  {
    key: 'user',
    version: 5,
    migrate: createMigrate(migrations),
    // Connections are refetched at each start.
    whitelist: ['myProfile', 'status', 'error'],
    fields: { myProfile: storedRecord({ ...myProfile.fields, iUser: id }) },
  },
  { storage: usersStorage },
);

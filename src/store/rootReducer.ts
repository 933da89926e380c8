import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { createMigrate, type PersistedState } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';

import { actionQueueSlice } from '@/features/actionQueue/actionQueueSlice';
import { aiSlice } from '@/features/assistant/aiSlice';
import { bulkImportsSlice } from '@/features/bulkImports/bulkImportsSlice';
import { bottlesPersistence, bottlesSlice } from '@/features/collection/bottlesSlice';
import { cellarCollections, cellarPersistence } from '@/features/collection/cellarPersistence';
import { cellarSlice } from '@/features/collection/cellarSlice';
import { dropdownPersistence, dropdownSlice } from '@/features/collection/dropdownSlice';
import { commentsSlice } from '@/features/notes/commentsSlice';
import { reviewsSlice } from '@/features/notes/reviewsSlice';
import { persistedUsersReducer } from '@/features/profile/persistedUsersReducer';
import { userProfile } from '@/features/profile/userProfileSlice';
import { searchPersistence, searchSlice } from '@/features/search/searchSlice';
import { activitiesPersistence, activitiesSlice } from '@/features/social/activitiesSlice';
import { settleWineFetches, wineCollections } from '@/features/wine/winesPersistence';
import { wineSlice } from '@/features/wine/winesSlice';
import { keyValueStore } from '@/platform/keyValueStore';

import { persistedAuthReducer } from './authSlice';
import { endsWithMember, endsWithSignIn, endsWithSignOut, withinSession } from './memberSession';
import { persisted } from './persisted';
import { preferencesPersistence } from './preferencesPersistence';
import { preferencesSlice } from './preferencesSlice';
import { recordStorage } from './recordStorage';
import { snackbarSlice } from './snackbarSlice';

/** Each section with its owner's reducer, how long its contents live, and how they are stored. */
export const rootReducer = combineReducers({
  auth: persistedAuthReducer,
  bulkImports: endsWithMember(bulkImportsSlice.reducer),
  wines: endsWithSignOut(wineSlice.reducer),
  users: persistedUsersReducer,
  search: persisted(endsWithSignOut(searchSlice.reducer), searchPersistence),
  mycellar: persisted(endsWithSignOut(cellarSlice.reducer), cellarPersistence, { collections: cellarCollections }),
  preferences: persisted(withinSession(preferencesSlice.reducer), preferencesPersistence),
  dropdown: persisted(endsWithSignOut(dropdownSlice.reducer), dropdownPersistence),
  activities: persisted(endsWithSignOut(activitiesSlice.reducer), activitiesPersistence),
  userProfile: endsWithSignIn(userProfile.reducer),
  bottles: persisted(endsWithMember(bottlesSlice.reducer), bottlesPersistence),
  snackbar: snackbarSlice.reducer,
  reviews: endsWithSignIn(reviewsSlice.reducer),
  comments: endsWithSignIn(commentsSlice.reducer),
  ai: endsWithMember(aiSlice.reducer),
  actionQueue: endsWithMember(actionQueueSlice.reducer),
});

type SectionStates = ReturnType<typeof rootReducer>;

const withoutSections = (...names: string[]) =>
  ((stored: Record<string, unknown>) =>
    Object.fromEntries(Object.entries(stored).filter(([name]) => !names.includes(name)))) as unknown as (
    stored: PersistedState,
  ) => PersistedState;

export const persistedRootReducer = persisted<SectionStates>(
  rootReducer as Reducer<SectionStates>,
  {
    key: 'root',
    version: 2,
    migrate: createMigrate({
      1: withoutSections('wishlists'),
      2: withoutSections('dropdown', 'preferences', 'users'),
    }),
    // A section that has gained a field since keeps that field's initial value.
    stateReconciler: autoMergeLevel2,
    transforms: [settleWineFetches],
    whitelist: ['wines', 'userProfile', 'reviews', 'comments'],
  },
  { storage: recordStorage(keyValueStore, { wines: wineCollections }) },
);

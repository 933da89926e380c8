import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { createMigrate, type PersistedState } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';

import { actionQueueSlice } from '@/features/actionQueue/actionQueueSlice';
import { aiSlice } from '@/features/assistant/aiSlice';
import { bulkImportsSlice } from '@/features/bulkImports/bulkImportsSlice';
import { bottlesPersistence, bottlesSlice } from '@/features/collection/bottlesSlice';
import { cellarPersistence, cellarSlice } from '@/features/collection/cellarSlice';
import { dropdownPersistence, dropdownSlice } from '@/features/collection/dropdownSlice';
import { commentsSlice } from '@/features/notes/commentsSlice';
import { reviewsSlice } from '@/features/notes/reviewsSlice';
import { persistedUsersReducer } from '@/features/profile/persistedUsersReducer';
import { userProfile } from '@/features/profile/userProfileSlice';
import { searchPersistence, searchSlice } from '@/features/search/searchSlice';
import { activitiesPersistence, activitiesSlice } from '@/features/social/activitiesSlice';
import { wineSlice } from '@/features/wine/winesSlice';

import { persistedAuthReducer } from './authSlice';
import { persisted } from './persisted';
import { preferencesPersistence } from './preferencesPersistence';
import { preferencesSlice } from './preferencesSlice';
import { snackbarSlice } from './snackbarSlice';

export const rootReducer = combineReducers({
  auth: persistedAuthReducer,
  bulkImports: bulkImportsSlice.reducer,
  wines: wineSlice.reducer,
  users: persistedUsersReducer,
  search: persisted(searchSlice.reducer, searchPersistence),
  mycellar: persisted(cellarSlice.reducer, cellarPersistence),
  preferences: persisted(preferencesSlice.reducer, preferencesPersistence),
  dropdown: persisted(dropdownSlice.reducer, dropdownPersistence),
  activities: persisted(activitiesSlice.reducer, activitiesPersistence),
  userProfile: userProfile.reducer,
  bottles: persisted(bottlesSlice.reducer, bottlesPersistence),
  snackbar: snackbarSlice.reducer,
  reviews: reviewsSlice.reducer,
  comments: commentsSlice.reducer,
  ai: aiSlice.reducer,
  actionQueue: actionQueueSlice.reducer,
});

type SectionStates = ReturnType<typeof rootReducer>;

const withoutSections = (...names: string[]) =>
  ((stored: Record<string, unknown>) =>
    Object.fromEntries(Object.entries(stored).filter(([name]) => !names.includes(name)))) as unknown as (
    stored: PersistedState,
  ) => PersistedState;

export const persistedRootReducer = persisted<SectionStates>(rootReducer as Reducer<SectionStates>, {
  key: 'root',
  version: 2,
  migrate: createMigrate({
    1: withoutSections('wishlists'),
    2: withoutSections('dropdown', 'preferences', 'users'),
  }),
  // A section that has gained a field since keeps that field's initial value.
  stateReconciler: autoMergeLevel2,
  whitelist: ['wines', 'userProfile', 'reviews', 'comments'],
});

import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { createMigrate } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';

import { userProfile as member } from '@/api/records/member';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { actionQueueSlice } from '@/store/actionQueue/actionQueueSlice';
import { activitiesPersistence, activitiesSlice } from '@/store/activity/activitiesSlice';
import { aiSlice } from '@/store/assistant/aiSlice';
import { bulkImportsSlice } from '@/store/bulkImports/bulkImportsSlice';
import { bottlesPersistence, bottlesSlice } from '@/store/collection/bottlesSlice';
import { cellarCollections, cellarPersistence } from '@/store/collection/cellarPersistence/cellarPersistence';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { dropdownPersistence, dropdownSlice } from '@/store/collection/dropdownSlice';
import { draftsSlice } from '@/store/drafts/draftsSlice';
import { persistedUsersReducer } from '@/store/members/persistedUsersReducer';
import { userProfile } from '@/store/members/userProfileSlice';
import { snackbarSlice } from '@/store/messages/snackbarSlice';
import { commentsSlice } from '@/store/notes/commentsSlice';
import { limitNotes, resetNoteStatus, reviewCollections, storedNoteFields } from '@/store/notes/notesPersistence';
import { reviewsSlice } from '@/store/notes/reviewsSlice';
import { dropFields } from '@/store/persistence/migrateFields';
import { persisted } from '@/store/persistence/persisted';
import { recordStorage } from '@/store/persistence/recordStorage';
import { preferencesPersistence } from '@/store/preferences/preferencesPersistence';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { searchSlice } from '@/store/search/searchSlice';
import { searchPersistence } from '@/store/search/searchState';
import { persistedAuthReducer } from '@/store/session/authSlice';
import { resetOnMemberChange, resetOnSignIn, resetOnSignOut, ignoreEndedSession } from '@/store/session/memberSession';
import { storedWineFields, storedWines, wineCollections } from '@/store/wines/winesPersistence';
import { wineSlice } from '@/store/wines/winesSlice';
import { storedRecord } from '@/utils/parsing/schema';

export const rootReducer = combineReducers({
  auth: persistedAuthReducer,
  bulkImports: resetOnMemberChange(bulkImportsSlice.reducer),
  wines: resetOnSignOut(wineSlice.reducer),
  users: persistedUsersReducer,
  search: persisted(resetOnSignOut(searchSlice.reducer), searchPersistence),
  mycellar: persisted(resetOnSignOut(cellarSlice.reducer), cellarPersistence, { collections: cellarCollections }),
  preferences: persisted(ignoreEndedSession(preferencesSlice.reducer), preferencesPersistence),
  dropdown: persisted(resetOnSignOut(dropdownSlice.reducer), dropdownPersistence),
  activities: persisted(resetOnSignOut(activitiesSlice.reducer), activitiesPersistence),
  userProfile: resetOnSignIn(userProfile.reducer),
  bottles: persisted(resetOnMemberChange(bottlesSlice.reducer), bottlesPersistence),
  snackbar: snackbarSlice.reducer,
  reviews: resetOnSignIn(reviewsSlice.reducer),
  comments: resetOnSignIn(commentsSlice.reducer),
  drafts: resetOnMemberChange(draftsSlice.reducer),
  ai: resetOnMemberChange(aiSlice.reducer),
  actionQueue: resetOnMemberChange(actionQueueSlice.reducer),
});

type SliceStates = ReturnType<typeof rootReducer>;

export const persistedRootReducer = persisted<SliceStates>(
  rootReducer as Reducer<SliceStates>,
  {
    key: 'root',
    version: 2,
    migrate: createMigrate({
      1: dropFields('wishlists'),
      2: dropFields('dropdown', 'preferences', 'users'),
    }),
    // Merges two levels deep, so that new fields of a slice keep their initial value.
    stateReconciler: autoMergeLevel2,
    transforms: [storedWines, resetNoteStatus, limitNotes],
    fields: {
      wines: storedWineFields,
      userProfile: { profiles: storedRecord(member.fields) },
      ...storedNoteFields,
    },
    whitelist: ['wines', 'userProfile', 'reviews', 'comments'],
  },
  { storage: recordStorage(keyValueStore, { wines: wineCollections, reviews: reviewCollections }) },
);

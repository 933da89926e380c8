import { createEntityAdapter, createSlice } from '@reduxjs/toolkit';

import type { UserProfile } from '@/api/records/member';
import type { Status } from '@/constants/status';
import type { RootState } from '@/store/store';

export const profilesAdapter = createEntityAdapter({ selectId: ({ iUser }: UserProfile) => iUser });

const initialState = {
  profiles: profilesAdapter.getInitialState({ status: 'idle' as Status, error: null as string | null }),
};

/** Other members' profiles, one record for every screen that shows the member. */
export const userProfile = createSlice({
  name: 'userProfile',
  initialState,
  reducers: {},
});

export const selectProfilesState = (state: RootState) => state.userProfile.profiles;

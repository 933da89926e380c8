import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';

import { authToken, type AuthToken } from '@/api/records/session';
import type { Status } from '@/constants/status';
import { secureStorage } from '@/store/persistence/secureStorage';
import { persisted } from '@/store/persistence/persisted';
import { verifyEmailThunk } from '@/store/members/profileThunks';
import type { RootState } from '@/store/store';
import { number, withDefault, storedRecord } from '@/utils/parsing/schema';

import { isToken, type TokenResponse } from './isToken';
import { resetOnSignOut } from './memberSession';
import { checkTransitionTokenThunk, federatedAuthThunk, loginThunk, refreshAuthTokenThunk } from './sessionThunks';

export type AuthState = {
  token?: AuthToken;
  status: Status;
  /** Error message, if the service responded without a token. */
  error?: string;
  /** From a verification link, until it has been used. */
  emailVerificationToken?: string;
  /** The last one that was accepted: the service accepts each only once. */
  verifiedEmailToken?: string;
};

const initialState: AuthState = { status: 'idle' };

/** Expires tokens early: the service's clock may be ahead of the device's, and a request takes time. */
export const addBufferToExpireAt = (token: AuthToken): AuthToken => ({
  ...token,
  // `+` would concatenate a string: the token would never expire.
  expires_at: Number(token.expires_at) + 1000 - 60_000,
});

export const authSlice = createSlice({
  name: 'auth',
  initialState,
  reducers: {
    setEmailVerificationToken(state, { payload }: PayloadAction<string | undefined>) {
      state.emailVerificationToken = payload;
    },
    adoptToken(state, { payload }: PayloadAction<AuthToken>) {
      state.token = payload;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(verifyEmailThunk.fulfilled, (state, { meta }) => {
        state.verifiedEmailToken = meta.arg;
      })
      .addMatcher(isAnyOf(loginThunk.pending, refreshAuthTokenThunk.pending, federatedAuthThunk.pending), (state) => {
        state.status = 'loading';
        state.error = undefined;
      })
      .addMatcher(
        isAnyOf(
          loginThunk.rejected,
          refreshAuthTokenThunk.rejected,
          federatedAuthThunk.rejected,
          checkTransitionTokenThunk.rejected,
        ),
        (state) => {
          state.status = 'failed';
        },
      )
      .addMatcher(
        isAnyOf(
          loginThunk.fulfilled,
          refreshAuthTokenThunk.fulfilled,
          federatedAuthThunk.fulfilled,
          checkTransitionTokenThunk.fulfilled,
        ),
        (state, { payload }: PayloadAction<TokenResponse>) => {
          const accepted = isToken(payload);
          state.status = accepted ? 'succeeded' : 'failed';
          state.token = accepted ? addBufferToExpireAt(payload) : undefined;
          state.error = accepted ? undefined : payload?.error_description || 'General error.';
        },
      );
  },
});

export const { setEmailVerificationToken, adoptToken } = authSlice.actions;

export const persistedAuthReducer = persisted(
  resetOnSignOut(authSlice.reducer),
  // A token without an expiry gets renewed.
  { key: 'auth', fields: { token: storedRecord({ ...authToken.fields, expires_at: withDefault(number, 0) }) } },
  { storage: secureStorage },
);

export const selectToken = (state: RootState) => state.auth.token;
/** A token is being requested or renewed. */
export const selectIsSessionBusy = (state: RootState) => state.auth.status === 'loading';
export const selectEmailVerificationToken = (state: RootState) => state.auth.emailVerificationToken;
export const selectVerifiedEmailToken = (state: RootState) => state.auth.verifiedEmailToken;

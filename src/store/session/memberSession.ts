import {
  isAnyOf,
  isFulfilled,
  isPending,
  isRejected,
  nanoid,
  type Action,
  type Middleware,
  type Reducer,
} from '@reduxjs/toolkit';

import type { MyProfile } from '@/api/records/profile';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import type { RootState } from '@/store/store';

import { isToken } from './isToken';
import { checkTransitionTokenThunk, federatedAuthThunk, loginThunk, logoutThunk } from './sessionThunks';

/** How an action relates to the current session and member. */
type SessionMark = {
  /** The result of a thunk that started before the latest sign-out. */
  isFromEndedSession: boolean;
  /** The result of a thunk that another member started. */
  isFromOtherMember: boolean;
  startsOtherMember: boolean;
};

type MarkedAction = Action & { session?: SessionMark };

const markOf = (action: Action) => (action as MarkedAction).session;

const isSignedOut = isAnyOf(logoutThunk.fulfilled, logoutThunk.rejected);
const isSignIn = isAnyOf(loginThunk.fulfilled, federatedAuthThunk.fulfilled);
const isSignOutOrSignIn = isAnyOf(logoutThunk.fulfilled, logoutThunk.rejected, loginThunk.pending);

/** For slices that belong to the session: ignores responses that arrive after a sign-out. */
export const ignoreEndedSession =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    state !== undefined && markOf(action)?.isFromEndedSession ? state : reducer(state, action);

const resetOn = <State>(isEnd: (action: Action) => boolean, reducer: Reducer<State>): Reducer<State> =>
  ignoreEndedSession((state, action) => reducer(isEnd(action) ? undefined : state, action));

export const resetOnSignOut = <State>(reducer: Reducer<State>): Reducer<State> => resetOn(isSignedOut, reducer);

/** Also resets when a sign-in starts: if it is rejected, nothing of the previous member shows. */
export const resetOnSignIn = <State>(reducer: Reducer<State>): Reducer<State> => resetOn(isSignOutOrSignIn, reducer);

/** For slices that survive a sign-out, so that the member gets them back, but reset for another member. */
export const resetOnMemberChange =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) => {
    const mark = markOf(action);
    if (mark?.startsOtherMember) return reducer(undefined, action);
    return state !== undefined && mark?.isFromOtherMember ? state : reducer(state, action);
  };

type Member = Partial<Pick<MyProfile, 'iUser' | 'Name' | 'Email'>>;

const isNameOf = (username: string, { Name, Email }: Member) =>
  [Name, Email].some((name) => !!name && name.toLowerCase() === username.trim().toLowerCase());

/** Whether a member other than `member` has signed in. Assumes so unless the typed name or e-mail address matches. */
function startsOtherSession(action: Action, member: Member | undefined) {
  if (loginThunk.fulfilled.match(action)) {
    return isToken(action.payload) && !(member && isNameOf(action.meta.arg.username, member));
  }
  return (
    (checkTransitionTokenThunk.fulfilled.match(action) || federatedAuthThunk.fulfilled.match(action)) &&
    isToken(action.payload)
  );
}

/** Two members may share an e-mail address: only the profile shows for certain who has signed in. */
function bringsOtherProfile(action: Action, member: Member | undefined) {
  if (!fetchMyProfileThunk.fulfilled.match(action)) return false;
  const iUser = action.payload?.iUser;
  return Boolean(iUser && member?.iUser && iUser !== member.iUser);
}

/** Tracks sign-outs and changes of the member, and marks actions for `ignoreEndedSession` and `resetOnMemberChange`. */
export function watchMemberSession() {
  let signOuts = 0;
  let members = 0;
  /** Kept after the sign-out, which resets the profile. */
  let lastMember: Member | undefined;
  let hasLastMemberLeft = true;
  const started = new Map<string, { signOuts: number; members: number }>();

  const popStart = (requestId: string) => {
    const start = started.get(requestId) ?? { signOuts, members };
    started.delete(requestId);
    return { isFromEndedSession: start.signOuts < signOuts, isFromOtherMember: start.members < members };
  };

  const middleware: Middleware<object, RootState> =
    ({ dispatch, getState }) =>
    (next) =>
    (action) => {
      // The slices are missing until the store has started.
      const profile = (getState() as Partial<RootState>).users?.myProfile;
      if (profile?.iUser) {
        lastMember = profile;
        hasLastMemberLeft = false;
      }

      if (isPending(action)) started.set(action.meta.requestId, { signOuts, members });
      if (!isFulfilled(action) && !isRejected(action)) return next(action);

      const start = popStart(action.meta.requestId);
      // A sign-in always begins a new session, even if it started before a sign-out.
      const origin = isSignIn(action) ? { isFromEndedSession: false, isFromOtherMember: false } : start;
      if (isSignedOut(action)) {
        signOuts += 1;
        hasLastMemberLeft = true;
        return next(action);
      }
      const isOtherSession = !origin.isFromEndedSession && startsOtherSession(action, lastMember);
      // The previous session may have expired or been lost without a sign-out.
      if (isOtherSession && !hasLastMemberLeft) dispatch(logoutThunk.fulfilled(undefined, nanoid()));

      const isOther = isOtherSession || (!origin.isFromEndedSession && bringsOtherProfile(action, lastMember));
      if (isOther) {
        members += 1;
        lastMember = undefined;
      }
      const marked: MarkedAction = { ...action, session: { ...origin, startsOtherMember: isOther } };
      return next(marked);
    };

  /** Changes with each sign-out and each change of member, but not when the token is renewed. */
  const getId = () => `${signOuts}.${members}`;

  return { middleware, getId };
}

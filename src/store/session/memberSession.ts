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

/** What an action means for the slices that hold one member's data. */
type SessionMark = {
  /** The outcome of something that was started before the latest sign-out. */
  isFromEndedSession: boolean;
  /** The outcome of something that another member started. */
  isFromOtherMember: boolean;
  startsOtherMember: boolean;
};

type MarkedAction = Action & { session?: SessionMark };

const markOf = (action: Action) => (action as MarkedAction).session;

const isSignedOut = isAnyOf(logoutThunk.fulfilled, logoutThunk.rejected);
const isSignIn = isAnyOf(loginThunk.fulfilled, federatedAuthThunk.fulfilled);
const isSignOutOrSignIn = isAnyOf(logoutThunk.fulfilled, logoutThunk.rejected, loginThunk.pending);

/** A slice whose contents belong to the session: answers that arrive after a sign-out must not fill it again. */
export const withinSession =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    state !== undefined && markOf(action)?.isFromEndedSession ? state : reducer(state, action);

const emptiedBy = <State>(isEnd: (action: Action) => boolean, reducer: Reducer<State>): Reducer<State> =>
  withinSession((state, action) => reducer(isEnd(action) ? undefined : state, action));

export const endsWithSignOut = <State>(reducer: Reducer<State>): Reducer<State> => emptiedBy(isSignedOut, reducer);

/** Empty also while somebody signs in: a refused sign-in shows nothing of the member before. */
export const endsWithSignIn = <State>(reducer: Reducer<State>): Reducer<State> => emptiedBy(isSignOutOrSignIn, reducer);

/** A slice that outlives a sign-out, so that its member finds it again, but is no other member's business. */
export const endsWithMember =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) => {
    const mark = markOf(action);
    if (mark?.startsOtherMember) return reducer(undefined, action);
    return state !== undefined && mark?.isFromOtherMember ? state : reducer(state, action);
  };

type Member = Partial<Pick<MyProfile, 'iUser' | 'Name' | 'Email'>>;

const isNameOf = (typed: string, { Name, Email }: Member) =>
  [Name, Email].some((name) => !!name && name.toLowerCase() === typed.trim().toLowerCase());

/** True for a session that somebody else than `member` begins, as far as the typed name tells. */
function startsOtherSession(action: Action, member: Member | undefined) {
  if (loginThunk.fulfilled.match(action)) {
    return isToken(action.payload) && !(member && isNameOf(action.meta.arg.username, member));
  }
  return (
    (checkTransitionTokenThunk.fulfilled.match(action) || federatedAuthThunk.fulfilled.match(action)) &&
    isToken(action.payload)
  );
}

/** Two members may share an address: in the end the profile tells who has signed in. */
function bringsOtherProfile(action: Action, member: Member | undefined) {
  if (!fetchMyProfileThunk.fulfilled.match(action)) return false;
  const iUser = action.payload?.iUser;
  return Boolean(iUser && member?.iUser && iUser !== member.iUser);
}

/** Watches sign-outs and changes of the member, and marks each action for the two rules above. */
export function watchMemberSession() {
  let signOuts = 0;
  let members = 0;
  /** Kept over the sign-out, which empties the profile. */
  let lastMember: Member | undefined;
  let hasLastMemberLeft = true;
  const started = new Map<string, { signOuts: number; members: number }>();

  const settle = (requestId: string) => {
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

      const start = settle(action.meta.requestId);
      // Whoever signs in while an older session ends begins a new one.
      const origin = isSignIn(action) ? { isFromEndedSession: false, isFromOtherMember: false } : start;
      if (isSignedOut(action)) {
        signOuts += 1;
        hasLastMemberLeft = true;
        return next(action);
      }
      const isOtherSession = !origin.isFromEndedSession && startsOtherSession(action, lastMember);
      // A session can also be lost or run out without a sign-out.
      if (isOtherSession && !hasLastMemberLeft) dispatch(logoutThunk.fulfilled(undefined, nanoid()));

      const isOther = isOtherSession || (!origin.isFromEndedSession && bringsOtherProfile(action, lastMember));
      if (isOther) {
        members += 1;
        lastMember = undefined;
      }
      const marked: MarkedAction = { ...action, session: { ...origin, startsOtherMember: isOther } };
      return next(marked);
    };

  /** Tells whether two moments belong to the same member's session; a renewal changes nothing. */
  const getId = () => `${signOuts}.${members}`;

  return { middleware, getId };
}

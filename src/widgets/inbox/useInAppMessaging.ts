import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { REQUEST_TIMEOUT_MS } from '@/api/client/apiClient';
import { consumeInAppMessage, getInAppMessages, markInAppMessageRead } from '@/api/messaging';
import type { InboxMessage } from '@/api/records/inboxMessage';
import type { Status } from '@/constants/status';
import { watchForeground } from '@/platform/appState';
import {
  selectFollowersFetchStatus,
  selectFollowingFetchStatus,
  selectFriendsFetchStatus,
  selectPendingFriendsFetchStatus,
} from '@/store/members/connectionSelectors';
import {
  fetchMyFollowersThunk,
  fetchMyFollowingThunk,
  fetchMyFriendsThunk,
  fetchMyPendingFriendRequestsThunk,
} from '@/store/members/connectionThunks';
import { selectMyProfile, selectProfileStatus } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector, type RootState } from '@/store/store';
import { afterFrame } from '@/utils/afterFrame';
import { describeFailure } from '@/utils/describeFailure';

import { useIterableContext } from './IterableProvider';

/** The messages tell of members whom only these lists know. */
const areListsLoading = (state: RootState) =>
  [
    selectFriendsFetchStatus,
    selectPendingFriendsFetchStatus,
    selectFollowersFetchStatus,
    selectFollowingFetchStatus,
  ].some((selectStatus) => selectStatus(state) === 'loading');

/** The start of the app asks for the member's profile first. */
function useIsMemberKnown() {
  const profileStatus = useAppSelector(selectProfileStatus);
  const [isKnown, setIsKnown] = useState(false);
  if (!isKnown && (profileStatus === 'succeeded' || profileStatus === 'failed')) setIsKnown(true);
  return isKnown;
}

/** The member's inbox, and what can be done with it. */
export function useInAppMessaging() {
  const dispatch = useAppDispatch();
  const { ready, callMessaging } = useIterableContext();
  const { Email, iUser } = useAppSelector(selectMyProfile);
  const isMemberKnown = useIsMemberKnown();
  const isListLoading = useAppSelector(areListsLoading);
  const [messages, setMessages] = useState<InboxMessage[]>([]);
  const [status, setStatus] = useState<Exclude<Status, 'idle'>>('loading');
  const requests = useRef({ sent: 0, shown: 0 });
  const consumed = useRef(new Set<string>());

  /** Never rejects. What is held stays until newer messages have come. */
  const refreshMessages = async () => {
    void dispatch(fetchMyPendingFriendRequestsThunk());
    void dispatch(fetchMyFollowersThunk());
    void dispatch(fetchMyFriendsThunk());
    void dispatch(fetchMyFollowingThunk());

    requests.current.sent += 1;
    const request = requests.current.sent;
    setStatus((current) => (current === 'failed' ? 'loading' : current));
    try {
      const answer = await callMessaging(({ jwt, email, userId }) => getInAppMessages(jwt, email, userId));
      const newest = answer.filter(({ messageId }) => !consumed.current.has(messageId));
      if (request < requests.current.shown) return;
      requests.current.shown = request;
      setMessages(newest);
      setStatus('succeeded');
    } catch (failure) {
      console.warn('The inbox could not be refreshed', describeFailure(failure));
      setStatus((current) => (current === 'loading' ? 'failed' : current));
    }
  };

  /** Gives whether the service has dropped the message; rejects without an answer. */
  const deleteMessage = async (messageId: string) => {
    if (!ready) return false;
    const isConsumed = await callMessaging(({ jwt, email }) => consumeInAppMessage(jwt, email, messageId));
    if (isConsumed) {
      // A list that is on its way may still hold it.
      consumed.current.add(messageId);
      setMessages((held) => held.filter((message) => message.messageId !== messageId));
    }
    return isConsumed;
  };

  /** Tells the service; the messages held here change with the next refresh. */
  const markAllAsRead = async () => {
    const unread = messages.filter(({ read }) => !read);
    await Promise.all(
      unread.map(({ messageId }) => callMessaging(({ jwt, email }) => markInAppMessageRead(jwt, email, messageId))),
    );
  };

  const refresh = useEffectEvent(() => void refreshMessages());

  // Nobody knows whose messages to ask for when the profile hasn't come. It was asked for a moment ago: not again at once.
  const start = useEffectEvent(() => (iUser ? refresh() : setStatus('failed')));

  useEffect(() => (isMemberKnown ? afterFrame(start) : undefined), [Email, isMemberKnown, iUser]);

  // Messages come after up to three requests, one after the other: altogether they get as long as one.
  const isLoading = status === 'loading';
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setStatus('failed'), REQUEST_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isLoading]);

  // After a start without a connection.
  const hasFailed = status === 'failed';
  useEffect(() => (hasFailed ? watchForeground({ onReturn: refresh }) : undefined), [hasFailed]);

  return {
    messages,
    /** Until there are messages to show, or the reason why there are none, and with whom they deal. */
    loading: isLoading || (!hasFailed && isListLoading),
    /** No messages have come yet, though there was time enough. */
    hasFailed,
    hasUnreadMessages: messages.some(({ read }) => !read),
    refreshMessages,
    deleteMessage,
    markAllAsRead,
  };
}

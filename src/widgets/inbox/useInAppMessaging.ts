import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { REQUEST_TIMEOUT_MS } from '@/api/client/apiClient';
import { sendAndCheck } from '@/api/client/sendAndCheck';
import { consumeInAppMessage, getInAppMessages, markInAppMessageRead } from '@/api/messaging';
import type { InboxMessage } from '@/api/records/inboxMessage';
import type { Status } from '@/constants/status';
import { useRetryWhenOnline } from '@/design-system/callouts/useRetryWhenOnline';
import { watchForeground } from '@/platform/appState';
import {
  fetchMyFollowersThunk,
  fetchMyFollowingThunk,
  fetchMyFriendsThunk,
  fetchMyPendingFriendRequestsThunk,
} from '@/store/members/connectionThunks';
import { selectMyProfile, selectProfileStatus } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { afterFrame } from '@/utils/afterFrame';
import { describeError } from '@/utils/describeError';

import { useIterableContext } from './IterableProvider';

/** The messages refer to members whose data only these lists contain. */
const fetchesOfLists = [
  fetchMyPendingFriendRequestsThunk,
  fetchMyFollowersThunk,
  fetchMyFriendsThunk,
  fetchMyFollowingThunk,
];

/** Becomes true once the profile, which the app fetches first, has loaded or failed. */
function useIsProfileSettled() {
  const profileStatus = useAppSelector(selectProfileStatus);
  const [isSettled, setIsSettled] = useState(false);
  if (!isSettled && (profileStatus === 'succeeded' || profileStatus === 'failed')) setIsSettled(true);
  return isSettled;
}

export function useInAppMessaging() {
  const dispatch = useAppDispatch();
  const { ready, callMessaging } = useIterableContext();
  const { Email, iUser } = useAppSelector(selectMyProfile);
  const isProfileSettled = useIsProfileSettled();
  const [messages, setMessages] = useState<InboxMessage[]>([]);
  const [status, setStatus] = useState<Exclude<Status, 'idle'>>('loading');
  /** Refreshes whose lists are still loading. Retries in the background don't count: they must not hide the messages. */
  const [listRefreshes, setListRefreshes] = useState(0);
  const requests = useRef({ sent: 0, shown: 0 });
  const consumed = useRef(new Set<string>());

  const fetchMessages = () => callMessaging(({ jwt, email, userId }) => getInAppMessages(jwt, email, userId));

  /** Never rejects. Keeps the current messages until newer ones have loaded. */
  const refreshMessages = async () => {
    setListRefreshes((count) => count + 1);
    const lists = fetchesOfLists.map((fetchList) => dispatch(fetchList()));
    void Promise.all(lists).then(() => setListRefreshes((count) => count - 1));

    requests.current.sent += 1;
    const request = requests.current.sent;
    setStatus((current) => (current === 'failed' ? 'loading' : current));
    try {
      const data = await fetchMessages();
      const newest = data.filter(({ messageId }) => !consumed.current.has(messageId));
      if (request < requests.current.shown) return;
      requests.current.shown = request;
      setMessages(newest);
      setStatus('succeeded');
    } catch (error) {
      console.warn('The inbox could not be refreshed', describeError(error));
      setStatus((current) => (current === 'loading' ? 'failed' : current));
    }
  };

  /** Resolves to whether the service has deleted the message. Rejects if the request fails and it still exists. */
  const deleteMessage = async (messageId: string) => {
    if (!ready) return false;
    const isConsumed = await sendAndCheck(
      () => callMessaging(({ jwt, email }) => consumeInAppMessage(jwt, email, messageId)),
      async () => !(await fetchMessages()).some((message) => message.messageId === messageId),
      // Even a rejection: another device may have deleted it.
      () => false,
    );
    if (isConsumed) {
      // A response in flight may still contain it.
      consumed.current.add(messageId);
      setMessages((current) => current.filter((message) => message.messageId !== messageId));
    }
    return isConsumed;
  };

  /** Only updates the service: the local messages change with the next refresh. Never rejects. */
  const markAllAsRead = async () => {
    const unread = messages.filter(({ read }) => !read);
    // Waits for the others if one was removed elsewhere: a refresh that overtook them would show them as unread.
    await Promise.allSettled(
      unread.map(({ messageId }) => callMessaging(({ jwt, email }) => markInAppMessageRead(jwt, email, messageId))),
    );
  };

  const refresh = useEffectEvent(() => void refreshMessages());

  // Without a profile, a refresh would fetch it again, although it has just failed to load.
  const start = useEffectEvent(() => (iUser ? refresh() : setStatus('failed')));

  useEffect(() => (isProfileSettled ? afterFrame(start) : undefined), [Email, isProfileSettled, iUser]);

  // Messages take up to three consecutive requests, which share the timeout of a single one.
  const isLoading = status === 'loading';
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setStatus('failed'), REQUEST_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isLoading]);

  // Retries when the connection or the app returns, as after a start without a connection.
  const hasFailed = status === 'failed';
  useRetryWhenOnline(() => hasFailed && void refreshMessages());
  useEffect(() => (hasFailed ? watchForeground({ onReturn: refresh }) : undefined), [hasFailed]);

  return {
    messages,
    /** Until the messages and the lists of members have loaded, or the messages have failed. */
    loading: isLoading || (!hasFailed && listRefreshes > 0),
    /** No messages have loaded, because of a failure or a timeout. */
    hasFailed,
    hasUnreadMessages: messages.some(({ read }) => !read),
    refreshMessages,
    deleteMessage,
    markAllAsRead,
  };
}

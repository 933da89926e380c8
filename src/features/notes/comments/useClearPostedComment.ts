import { useEffect, useEffectEvent } from 'react';

import { selectUserId } from '@/store/members/usersSlice';
import type { UserComment } from '@/store/notes/model/userComment';
import { wasPosted } from '@/store/notes/postOnce';
import { useAppSelector } from '@/store/store';
import { isSameText } from '@/utils/texts/isSameText';

type Sent = { textId: string; text: string; isSending: boolean };

/**
 * If the response to a comment was lost, clears the field once the thread contains the comment. Without this, the
 * member's next comment would replace that one.
 */
export function useClearPostedComment(
  thread: readonly UserComment[],
  { textId, text, isSending }: Sent,
  clear: () => void,
) {
  const userId = useAppSelector(selectUserId);
  const compare = useEffectEvent(() => {
    const same = thread.filter(({ iUser, Comment }) => iUser === userId && isSameText(Comment, text));
    const ids = same.map(({ iComment }) => iComment);
    if (wasPosted(textId, ids)) clear();
  });
  useEffect(() => {
    if (!isSending) compare();
  }, [isSending, thread]);
}

import { useMemo } from 'react';

import { selectLockedQueueItemIds } from '@/store/actionQueue/actionQueueSlice';
import type { QueueItem } from '@/store/actionQueue/queueItems';
import { useAppSelector } from '@/store/store';
import { useSelectableList } from '@/widgets/selection/useSelectableList';

/** What both queue screens keep of their list. */
export function useQueueSelection(queueItems: readonly QueueItem[]) {
  const options = useMemo(() => queueItems.map(({ queueItemId }) => queueItemId), [queueItems]);
  const selection = useSelectableList({ options });
  const lockedIds = useAppSelector(selectLockedQueueItemIds);
  /** Also when another visit to the screen has begun it. */
  const isSubmitting = options.some((id) => lockedIds.includes(id));
  return { selection, isSubmitting };
}

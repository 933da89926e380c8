import { useMemo } from 'react';

import { selectLockedQueueItemIds } from '@/store/actionQueue/actionQueueSlice';
import type { QueueItem } from '@/store/actionQueue/queueItems';
import { useAppSelector } from '@/store/store';
import { useSelectableList } from '@/widgets/selection/useSelectableList';

export function useQueueSelection(queueItems: readonly QueueItem[]) {
  const options = useMemo(() => queueItems.map(({ queueItemId }) => queueItemId), [queueItems]);
  const selection = useSelectableList({ options });
  const lockedIds = useAppSelector(selectLockedQueueItemIds);
  /** Also true if the submission began before the screen was reopened. */
  const isSubmitting = options.some((id) => lockedIds.includes(id));
  return { selection, isSubmitting };
}

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS } from '@/constants/analytics';
import { ACTION_SEARCH_FLOWS, type ActionSearchFlow } from '@/widgets/search/actionSearches/actionSearchFlows';

import type { OwnBottlesSearchState } from './ownBottles/useOwnBottlesSearch';

/** Tracks presses of the keyboard's search key. They don't change the results, which update as the member types. */
export function useTrackSubmission(flow: ActionSearchFlow, { query, camera }: OwnBottlesSearchState) {
  const { track } = useMixpanel();
  const { route, category } = ACTION_SEARCH_FLOWS[flow];
  return () =>
    track(EVENTS.SUBMIT_SEARCH, {
      action: ACTIONS.SUBMIT,
      entity: ENTITY.SEARCH,
      screen_name: route,
      category,
      query,
      variant: camera.variant,
    });
}

import { useEffect, useEffectEvent, useRef } from 'react';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS } from '@/constants/analytics';

/** Reports once that suggestions have been seen. */
export function useTrackSuggestions(hasSuggestions: boolean, meta: AnalyticsMeta) {
  const { track } = useMixpanel();
  const hasReported = useRef(false);
  const report = useEffectEvent(() => {
    if (hasReported.current) return;
    hasReported.current = true;
    track(EVENTS.VIEW_SEARCH_SUGGESTIONS, { ...meta, action: ACTIONS.VIEW, entity: ENTITY.SEARCH_SUGGESTIONS });
  });
  useEffect(() => {
    if (hasSuggestions) report();
  }, [hasSuggestions]);
}

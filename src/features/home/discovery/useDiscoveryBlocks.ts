import { createRef, useEffect, useRef, useState, type RefObject } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { readCellarSummaryAnalytics } from '@/analytics/useCellarSummaryAnalytics';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';

import type { DiscoveryData } from './discoveryItems';
import { home, type HomeBlock } from './homeBlocks';

/** Estimated height of the content above the blocks, until it is measured. */
const USUAL_TOP_HEIGHT = 400;
/** In points. A block counts as seen once it has scrolled to where the first one started, or this far below. */
const SEEN_TOLERANCE = 100;

type ShownBlock = HomeBlock & { view: RefObject<View | null>; dataRef: RefObject<DiscoveryData> };

/** Returns the blocks of the home screen, and tracks each once when the member scrolls to it. */
export function useDiscoveryBlocks() {
  const { track } = useMixpanel();
  const [blocks, setBlocks] = useState<ShownBlock[]>();
  const topHeight = useRef(USUAL_TOP_HEIGHT);
  const reported = useRef(new Set<number>());

  useEffect(() => {
    void home().then((definitions) =>
      setBlocks(definitions.map((block) => ({ ...block, view: createRef(), dataRef: { current: {} } }))),
    );
  }, []);

  const measureTop = ({ nativeEvent }: LayoutChangeEvent) => {
    topHeight.current = nativeEvent.layout.height;
  };

  const reportSeen = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    if (y <= 0) return;
    const limit = y + topHeight.current + SEEN_TOLERANCE;
    blocks?.forEach(({ header, shouldTrackAnalytics, view, dataRef }, index) => {
      if (!shouldTrackAnalytics || reported.current.has(index) || !Object.keys(dataRef.current).length) return;
      // The second argument is the vertical position within the scrolled content.
      view.current?.measure((_, top) => {
        if (!top || top >= limit || reported.current.has(index)) return;
        reported.current.add(index);
        track(EVENTS.VIEW_DISCOVERY_FEED, {
          action: ACTIONS.VIEW,
          category: CATEGORIES.HOME,
          entity: ENTITY.DISCOVERY_FEED,
          screen_name: ROUTES.HOME,
          label: header,
          api_response: JSON.stringify(dataRef.current),
          index,
          ...readCellarSummaryAnalytics(),
        });
      });
    });
  };

  return { blocks, measureTop, reportSeen };
}

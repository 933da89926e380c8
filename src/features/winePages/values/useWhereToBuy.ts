import { useCallback } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { whereToBuy } from '@/api/wines';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useLinking } from '@/navigation/webPages/useLinking';
import { useFetch } from '@/store/useFetch';

export function useWhereToBuy(iWine: number) {
  const { track } = useMixpanel();
  const { openUrl } = useLinking();
  const screenName = useAppPathName();
  const load = useCallback(async () => (await whereToBuy(iWine)).winesearcher?.link, [iWine]);
  const { data: link, isLoading } = useFetch(load);

  return {
    available: !!link,
    isLoading,
    link,
    linkText: 'Wine-Searcher',
    openLink: (componentName: string) => {
      if (!link) return;
      track(EVENTS.PRESS_WEB_LINK, {
        category: CATEGORIES.MY_WINES,
        action: ACTIONS.PRESS,
        entity: ENTITY.WEBLINK,
        screen_name: screenName,
        component_name: componentName,
        label: 'onPressWhereToBuy',
      });
      void openUrl(link);
    },
  };
}

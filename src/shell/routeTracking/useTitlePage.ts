import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { showPageTitle } from '@/platform/browser/pageTitle';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

/** Names the browser's page after the title of the screen in front. */
export function useTitlePage() {
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    const readTitle = () => {
      const options = navigation.getCurrentOptions() as { title?: string } | undefined;
      return options?.title && decodeHtmlEntities(options.title);
    };
    // Also when a screen changes its title, or another one comes to the front.
    return navigation.addListener('options', () => showPageTitle(readTitle));
  }, [navigation]);
}

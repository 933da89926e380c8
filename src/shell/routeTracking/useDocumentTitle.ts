import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { showPageTitle } from '@/platform/browser/pageTitle';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

/** Sets the title of the browser's page to that of the focused screen. */
export function useDocumentTitle() {
  const navigation = useNavigationContainerRef();
  useEffect(() => {
    const readTitle = () => {
      const options = navigation.getCurrentOptions() as { title?: string } | undefined;
      return options?.title && decodeHtmlEntities(options.title);
    };
    // Also emitted when a screen changes its title, or another one gets focus.
    return navigation.addListener('options', () => showPageTitle(readTitle));
  }, [navigation]);
}

import { Linking } from 'react-native';

import { APP_SCHEME, getRoutePath, hasLinkScreen, withoutQuery } from '../linkKinds';
import type { OpenExternalUrl } from './types';

/** iOS never returns an app's own pages to it, but opens them in the browser. With the app's scheme, it does. */
export const openExternalUrl: OpenExternalUrl = async (url) => {
  const path = getRoutePath(url);
  await Linking.openURL(path && hasLinkScreen(withoutQuery(path)) ? APP_SCHEME + path.slice(1) : url);
};

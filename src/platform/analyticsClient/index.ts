import { Mixpanel } from 'mixpanel-react-native';
import type { CreateAnalyticsClient } from './types';

/** With automatic events, and without the library's native half, which needs a build of its own. */
export const createAnalyticsClient: CreateAnalyticsClient = (projectToken) => new Mixpanel(projectToken, true, false);

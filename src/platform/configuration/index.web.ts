import Constants from 'expo-constants';

import type { BuildConfiguration } from '../../../app.config';

/** A URL without a host means the host that serves the app. */
const withHost = (_key: string, value: unknown) =>
  typeof value === 'string' && value.startsWith('/') ? location.origin + value : value;

export const configuration = JSON.parse(JSON.stringify(Constants.expoConfig?.extra), withHost) as BuildConfiguration;

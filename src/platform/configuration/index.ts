import Constants from 'expo-constants';

import type { BuildConfiguration } from '../../../app.config';

export const configuration = Constants.expoConfig?.extra as BuildConfiguration;

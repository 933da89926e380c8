import { Linking } from 'react-native';

import type { OpenSystemSettings } from './types';

/** The app's own page in the system's settings. */
export const openSystemSettings: OpenSystemSettings = () => void Linking.openSettings();

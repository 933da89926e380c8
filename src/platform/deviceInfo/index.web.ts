import Constants from 'expo-constants';

import type { DeviceInfo, DeviceModel } from './types';

export const APP_VERSION = Constants.expoConfig?.version;

export const DEVICE_MODEL: DeviceModel = {};

/** The same for every browser, so that requests don't depend on where the tests run. */
export const getDeviceInfo = async (): Promise<DeviceInfo> => ({
  appId: 'browser',
  appVersion: APP_VERSION,
  name: 'Browser',
  model: 'Browser',
  brand: 'Browser',
  manufacturer: 'Browser',
  os: 'android',
  osName: 'Browser',
  osVersion: '1',
});

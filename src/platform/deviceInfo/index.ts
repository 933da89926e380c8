import { nativeApplicationVersion } from 'expo-application';
import * as Device from 'expo-device';

import { getDeviceId } from './deviceId';
import type { DeviceInfo, DeviceModel } from './types';

export const APP_VERSION = nativeApplicationVersion ?? undefined;

export const DEVICE_MODEL: DeviceModel = { brand: Device.brand ?? undefined, id: Device.modelId ?? undefined };

export const getDeviceInfo = async (): Promise<DeviceInfo> => ({
  appId: await getDeviceId(),
  appVersion: APP_VERSION,
  name: Device.deviceName?.replace(/[^a-z\d ]/gi, ''),
  model: Device.modelName ?? undefined,
  brand: Device.brand ?? undefined,
  manufacturer: Device.manufacturer ?? undefined,
  os: 'android',
  osName: Device.osName ?? undefined,
  osVersion: Device.osVersion ?? undefined,
});

import { digestText } from '../digest';
import { getDeviceInfo } from '.';
import type { DeviceInfo } from './types';

/** For recipients that must recognize the device without learning its id. */
export async function getDeviceInfoHashed(): Promise<DeviceInfo> {
  const info = await getDeviceInfo();
  return { ...info, appId: info.appId && (await digestText(info.appId)) };
}

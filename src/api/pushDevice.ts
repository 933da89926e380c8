import { apiClient, type RequestOptions } from './client/apiClient';
import { readBody } from './client/handleResponse';

export type PushDevice = { deviceId: string; deviceType: 'android'; phone: 'android' };

export const registerDeviceId = (device: PushDevice) => readBody(apiClient.put('/push/device', device));

export const disableDeviceId = (device: Pick<PushDevice, 'deviceId'>, options?: RequestOptions) =>
  readBody(apiClient.delete('/push/device', {}, { ...options, data: device }));

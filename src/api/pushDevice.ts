import { apiClient, type RequestOptions } from './client/apiClient';
import { checkResponse } from './client/handleResponse';

export type PushDevice = { deviceId: string; deviceType: 'android'; phone: 'android' };

export const registerDeviceId = (device: PushDevice) => checkResponse(apiClient.put('/push/device', device));

export const disableDeviceId = (device: Pick<PushDevice, 'deviceId'>, options?: RequestOptions) =>
  checkResponse(apiClient.delete('/push/device', {}, { ...options, data: device }));

import { apiClient, type RequestOptions } from './client/apiClient';
import { handleError, handleResponse } from './client/handleResponse';

export type PushDevice = { deviceId: string; deviceType: 'android'; phone: 'android' };

export const registerDeviceId = (device: PushDevice) =>
  apiClient.put('/push/device', device).then(handleResponse).catch(handleError);

export const disableDeviceId = (device: Pick<PushDevice, 'deviceId'>, options?: RequestOptions) =>
  apiClient
    .delete('/push/device', {}, { ...options, data: device })
    .then(handleResponse)
    .catch(handleError);

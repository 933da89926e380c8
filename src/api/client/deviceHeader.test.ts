import { getDeviceInfo } from '@/platform/deviceInfo';
import { crashReporter } from '@/platform/reports/crashReporter';

import { getDeviceHeader } from './deviceHeader';

jest.mock('@/platform/deviceInfo', () => ({ getDeviceInfo: jest.fn() }));
jest.mock('@/platform/reports/crashReporter', () => ({ crashReporter: { report: jest.fn() } }));

it('encodes the device as ASCII without losing characters', async () => {
  const device = { model: 'Téléphone 酒 🍷', os: 'android' as const, osName: undefined };
  jest.mocked(getDeviceInfo).mockResolvedValue(device);
  const { device: header } = await getDeviceHeader();
  expect(header).toMatch(/^[\x20-\x7e]+$/);
  expect(JSON.parse(header!)).toEqual({ model: device.model, os: 'android' });
});

it('omits the header when the device cannot be described', async () => {
  jest.mocked(getDeviceInfo).mockRejectedValue(new Error('No such module'));
  await expect(getDeviceHeader()).resolves.toEqual({});
  expect(crashReporter.report).toHaveBeenCalledWith('Error', 'JSON.parse() error', expect.anything());
});

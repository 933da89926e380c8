import { getDeviceInfoHashed } from './hashed';
import { getDeviceInfo } from '.';

jest.mock('expo-application', () => ({ nativeApplicationVersion: '2.1.0', getAndroidId: () => 'a1b2' }));
jest.mock('expo-device', () => ({
  deviceName: "José's Tab-7",
  modelName: 'T7',
  brand: null,
  manufacturer: 'Maker',
  osName: 'Android',
  osVersion: '15',
}));
jest.mock('../digest', () => ({ digestText: async (text: string) => `digest of ${text}` }));

const info = {
  appId: 'a1b2',
  appVersion: '2.1.0',
  name: 'Joss Tab7',
  model: 'T7',
  manufacturer: 'Maker',
  os: 'android',
  osName: 'Android',
  osVersion: '15',
};

it('contains what the platform provides, in the order that the service expects', async () => {
  expect(JSON.stringify(await getDeviceInfo())).toBe(JSON.stringify(info));
});

it('hashes only the id of the device', async () => {
  expect(await getDeviceInfoHashed()).toEqual({ ...info, appId: 'digest of a1b2' });
});

import * as Device from 'expo-device';
import { Dimensions } from 'react-native';

import { getIsTabletDevice, getIsTabletLandscape } from '.';

jest.mock('expo-device', () => ({ __esModule: true, deviceType: null, DeviceType: { PHONE: 1, TABLET: 2 } }));

it.each([
  ['tablet', 701, true],
  ['tablet', 700, false],
  ['phone', 800, false],
])('a %s whose screen is %d points wide counts as a tablet in landscape: %s', (type, width, landscape) => {
  jest.replaceProperty(Device, 'deviceType', type === 'tablet' ? Device.DeviceType.TABLET : Device.DeviceType.PHONE);
  const screen = { width, height: 1000, scale: 1, fontScale: 1 };
  Dimensions.set({ screen, window: { ...screen, width: 500 } });
  expect(getIsTabletDevice()).toBe(type === 'tablet');
  expect(getIsTabletLandscape()).toBe(landscape);
});

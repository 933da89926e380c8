import { DeviceType, deviceType } from 'expo-device';
import { Dimensions } from 'react-native';

import { MAX_PORTRAIT_TABLET_WIDTH } from '@/constants/layout';

export const getIsTabletDevice = () => deviceType === DeviceType.TABLET;

/** Reads the width of the whole screen, not of the app's window, on every call. */
export const getIsTabletLandscape = () =>
  getIsTabletDevice() && Dimensions.get('screen').width > MAX_PORTRAIT_TABLET_WIDTH;

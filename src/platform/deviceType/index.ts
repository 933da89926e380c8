import { DeviceType, deviceType } from 'expo-device';
import { Dimensions } from 'react-native';

import { MAX_PORTRAIT_TABLET_WIDTH } from '@/constants/layout';

export const getIsTabletDevice = () => deviceType === DeviceType.TABLET;

/** Looks at the whole screen, not at the app's window, and anew at every call. */
export const getIsTabletLandscape = () =>
  getIsTabletDevice() && Dimensions.get('screen').width > MAX_PORTRAIT_TABLET_WIDTH;

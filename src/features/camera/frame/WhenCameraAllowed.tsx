import type { ReactNode } from 'react';
import { View } from 'react-native';

import { FLEX_STYLE } from '@/design-system/text/containerStyles';

import { CameraPermissionsContent } from './CameraPermissionsContent';
import type { useCamera } from './useCamera';

type WhenCameraAllowedProps = Pick<ReturnType<typeof useCamera>, 'isGranted' | 'requestPermission'> & {
  children: ReactNode;
};

export function WhenCameraAllowed({ isGranted, requestPermission, children }: WhenCameraAllowedProps) {
  // The permission isn't known yet.
  if (isGranted === undefined) return <View style={FLEX_STYLE} />;
  return isGranted ? children : <CameraPermissionsContent requestCameraPermissions={requestPermission} />;
}

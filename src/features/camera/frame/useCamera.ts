import { useRef, useState } from 'react';

import type { CameraHandle } from '@/platform/camera/types';
import { useCameraPermission } from '@/platform/camera/useCameraPermission';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';

import type { Facing, FlashMode } from './StandardCamera';

export function useCamera() {
  const camera = useRef<CameraHandle>(null);
  const { isGranted, requestPermission } = useCameraPermission();
  const [facing, setFacing] = useState<Facing>('back');
  const [flashMode, setFlashMode] = useState<FlashMode>('off');
  return {
    camera,
    isGranted,
    requestPermission: () => withoutForegroundRefresh(requestPermission),
    facing,
    rotate: () => setFacing(facing === 'back' ? 'front' : 'back'),
    flashMode,
    toggleFlash: () => setFlashMode(flashMode === 'on' ? 'off' : 'on'),
  };
}

import { useRef, useState } from 'react';

import type { CameraHandle } from '@/platform/camera/types';
import { useCameraPermission } from '@/platform/camera/useCameraPermission';
import type { Picture } from '@/platform/imageEditor/types';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { describeFailure } from '@/utils/describeFailure';

import type { Facing, FlashMode } from '../frame/StandardCamera';

/** A camera with which the member takes one photo, and looks at it before it is used. */
export function usePhotoCamera(firstPhoto?: Picture) {
  const camera = useRef<CameraHandle>(null);
  const { isGranted, requestPermission } = useCameraPermission();
  const { sendDefaultErrorMessage } = useSnackbar();
  const [facing, setFacing] = useState<Facing>('back');
  const [flashMode, setFlashMode] = useState<FlashMode>('off');
  const [photo, setPhoto] = useState(firstPhoto);

  const takePicture = async () => {
    try {
      const taken = await camera.current?.takePicture();
      if (taken) setPhoto(taken);
    } catch (failure) {
      console.warn('No photo was taken', describeFailure(failure));
      sendDefaultErrorMessage();
    }
  };

  return {
    camera,
    isGranted,
    requestPermission,
    facing,
    rotate: () => setFacing(facing === 'back' ? 'front' : 'back'),
    flashMode,
    toggleFlash: () => setFlashMode(flashMode === 'on' ? 'off' : 'on'),
    photo,
    setPhoto,
    takePicture,
  };
}

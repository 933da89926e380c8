import { useState } from 'react';

import type { Picture } from '@/platform/imageEditor/types';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { describeError } from '@/utils/describeError';

import { useCamera } from '../frame/useCamera';

/** A camera for one photo, which the member sees before it is used. */
export function usePhotoCamera(firstPhoto?: Picture) {
  const state = useCamera();
  const { sendDefaultErrorMessage } = useSnackbar();
  const [photo, setPhoto] = useState(firstPhoto);

  const takePicture = async () => {
    try {
      const taken = await state.camera.current?.takePicture();
      if (taken) setPhoto(taken);
    } catch (error) {
      console.warn('No photo was taken', describeError(error));
      sendDefaultErrorMessage();
    }
  };

  return { ...state, photo, setPhoto, takePicture };
}

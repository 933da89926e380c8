import { useEffect, useState } from 'react';

import { watchForeground } from '../appState';
import { cameraPermission } from '.';

/** Undefined until the system has answered. Members also change it in the system's settings, and come back. */
export function useCameraPermission() {
  const [isGranted, setIsGranted] = useState<boolean>();

  useEffect(() => {
    const read = () => void cameraPermission.read().then(setIsGranted);
    read();
    return watchForeground({ onReturn: read });
  }, []);

  const requestPermission = async () => {
    const isNowGranted = await cameraPermission.request();
    setIsGranted(isNowGranted);
    return isNowGranted;
  };
  return { isGranted, requestPermission };
}

import { useEffect, useState } from 'react';

import { watchForeground } from '../appState';
import { cameraPermission } from '.';

/** Undefined while loading. Members may change the permission in the settings, so it is read again when they return. */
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

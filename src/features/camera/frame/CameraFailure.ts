import { createContext } from 'react';

/** Whether the camera failed to start, for what is rendered over its preview. */
export const CameraFailure = createContext(false);

import { createContext } from 'react';

/** Tells what lies over the camera's picture that there is none. */
export const CameraFailure = createContext(false);

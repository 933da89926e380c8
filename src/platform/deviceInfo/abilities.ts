/** The zoom at which the cameras start. */
export const getDeviceCameraZoom = () => 0;

export const isAppleAuthAvailable = async () => false;

import { getIosIdForVendorAsync } from 'expo-application';

/** `undefined` after a restart of the device, until it is unlocked. */
export const getDeviceId = async (): Promise<string | undefined> => (await getIosIdForVendorAsync()) ?? undefined;

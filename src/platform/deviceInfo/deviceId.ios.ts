import { getIosIdForVendorAsync } from 'expo-application';

/** Unknown until the member has unlocked the device after its start. */
export const getDeviceId = async (): Promise<string | undefined> => (await getIosIdForVendorAsync()) ?? undefined;

import { getAndroidId } from 'expo-application';

/** What the system calls this device towards this app. */
export const getDeviceId = async (): Promise<string | undefined> => getAndroidId();

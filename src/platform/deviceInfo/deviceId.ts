import { getAndroidId } from 'expo-application';

export const getDeviceId = async (): Promise<string | undefined> => getAndroidId();

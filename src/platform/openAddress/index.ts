import { Linking } from 'react-native';

/** Hands an address to the browser, or to the app registered for it. Rejects when nothing can open it. */
export async function openAddress(address: string) {
  await Linking.openURL(address);
}

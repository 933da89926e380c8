import { setStringAsync } from 'expo-clipboard';

/** Tells whether the text is there. Never rejects: browsers refuse pages without a secure address, and members may too. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);

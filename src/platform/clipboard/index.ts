import { setStringAsync } from 'expo-clipboard';

/** Returns whether it worked. Never rejects: browsers refuse it outside secure contexts, and members may too. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);

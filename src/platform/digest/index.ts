import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

/** SHA-512 as hexadecimal text. */
export const digestText = (text: string) => digestStringAsync(CryptoDigestAlgorithm.SHA512, text);

import type { ToFilePart } from './types';

/** The phones' forms take the address, and read the file as the request leaves. */
export const toFilePart: ToFilePart = async (file) => file as unknown as Blob;

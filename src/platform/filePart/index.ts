import type { ToFilePart } from './types';

/** On phones `FormData` takes the URI, and reads the file when the request is sent. */
export const toFilePart: ToFilePart = async (file) => file as unknown as Blob;

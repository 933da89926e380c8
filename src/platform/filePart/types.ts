/** A file of the device, as pickers and cameras hand it over. */
export type LocalFile = { uri: string; name: string; type: string };

/** Makes a file ready to be appended to a form. */
export type ToFilePart = (file: LocalFile) => Promise<Blob>;

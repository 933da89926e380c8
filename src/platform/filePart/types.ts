export type LocalFile = { uri: string; name: string; type: string };

export type ToFilePart = (file: LocalFile) => Promise<Blob>;

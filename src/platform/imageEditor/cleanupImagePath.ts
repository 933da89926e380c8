/** Some cameras return a plain path. URIs, such as those of pictures in browsers, stay as they are. */
export const cleanupImagePath = (path: string) => (/^[a-z][a-z\d+.-]*:/i.test(path) ? path : `file://${path}`);

/** Some cameras hand over a plain path. Browsers name pictures by addresses of their own, which stay as they are. */
export const cleanupImagePath = (path: string) => (/^[a-z][a-z\d+.-]*:/i.test(path) ? path : `file://${path}`);

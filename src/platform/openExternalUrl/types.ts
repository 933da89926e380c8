/** Opens a URL in the browser, or in the app registered for it. Rejects when nothing can open it. */
export type OpenExternalUrl = (url: string) => Promise<void>;

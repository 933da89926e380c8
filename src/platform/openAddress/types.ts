/** Opens a URL in the browser, or in the app registered for it. Rejects when nothing can open it. */
export type OpenAddress = (address: string) => Promise<void>;

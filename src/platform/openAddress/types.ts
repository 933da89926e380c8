/** Hands an address to the browser, or to the app registered for it. Rejects when nothing can open it. */
export type OpenAddress = (address: string) => Promise<void>;

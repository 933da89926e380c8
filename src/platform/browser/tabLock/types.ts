/** Does what the tabs of a browser must not do at the same time, once the others have ended it. */
export type WithTabLock = <Outcome>(name: string, work: () => Promise<Outcome>) => Promise<Outcome>;

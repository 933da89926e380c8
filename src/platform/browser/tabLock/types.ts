/** One browser tab at a time runs the work of this name. */
export type WithTabLock = <Outcome>(name: string, work: () => Promise<Outcome>) => Promise<Outcome>;

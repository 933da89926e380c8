/** Runs `work` in one browser tab at a time, per `name`. */
export type WithTabLock = <Outcome>(name: string, work: () => Promise<Outcome>) => Promise<Outcome>;

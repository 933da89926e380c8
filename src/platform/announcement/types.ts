/** Has the screen reader speak; `queue` lets it finish what it is saying first. */
export type Speak = (message: string, queue: boolean) => void;

/** Once, before the router starts: closing several screens at once also takes back their entries in a browser's history. */
export type TakeBackClosedEntries = () => void;

export type SetRootBackground = (color: string) => void;

export type WinePlaceholder = number | { uri: string; width: number; height: number };

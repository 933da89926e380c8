export type OpenSystemSettings = () => void;

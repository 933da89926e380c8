export type SplashScreen = {
  /** Keeps it visible until `hide`. */
  keepVisible: () => void;
  hide: () => void;
};

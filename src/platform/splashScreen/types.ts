export type SplashScreen = {
  /** Keeps it visible until `hide`. */
  hold: () => void;
  hide: () => void;
};

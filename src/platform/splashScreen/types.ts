export type SplashScreen = {
  /** Keeps it up until it is hidden. */
  hold: () => void;
  hide: () => void;
};

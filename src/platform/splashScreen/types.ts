export type SplashScreen = {
  hold: () => void;
  hide: () => void;
};

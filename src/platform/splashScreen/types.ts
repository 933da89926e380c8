export type SplashScreen = {
  keepVisible: () => void;
  hide: () => void;
};

/** Mock of the router for tests that render a single screen: the current route, and spies for calls. */
export const openedScreen = { pathname: '/', params: {} as object };
export const goBack = jest.fn();
export const setOptions = jest.fn();
/** Presses the close button of the header in the screen's options. */
export const pressClose = () => setOptions.mock.lastCall?.[0].header({ options: {} }).props.onPressClose() as void;

const navigation = {
  addListener: () => () => {},
  getState: () => ({ index: 1, routes: [{ name: 'index' }, { name: 'screen' }] }),
  isFocused: () => true,
  setOptions,
};

export const useFocusEffect = () => {};
export const useIsFocused = () => true;
export const useLocalSearchParams = () => openedScreen.params;
export const useNavigation = () => navigation;
export const useNavigationContainerRef = () => ({
  canGoBack: () => true,
  goBack,
  getRootState: () => ({ index: 0, routes: [{ name: openedScreen.pathname.slice(1) }] }),
});
export const usePathname = () => openedScreen.pathname;
export const useRouter = () => ({ canGoBack: () => true, back: goBack });
export const useRoute = () => ({ params: openedScreen.params });
export const usePreventRemove = () => {};

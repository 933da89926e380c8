import { useNavigation } from 'expo-router';
import { useRoute } from 'expo-router/react-navigation';

import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { readRouteParams, type RawParams } from '@/navigation/routeParams/readRouteParams';
import { oneOf, withDefault } from '@/navigation/routeParams/rules';
import { useAppDispatch } from '@/store/store';
import { resetScopedFilters, saveQuery } from '@/store/collection/cellarSlice';

const rules = {
  previousScreen: withDefault(
    oneOf([ROUTES.CELLAR_LANDING, ROUTES.HOME, ROUTES.SEARCH_SCREEN, ROUTES.MY_PROFILE]),
    ROUTES.CELLAR_LANDING,
  ),
};

/** Returns to the screen that opened the scope, and clears the search and the filters. */
export function useLeaveScope() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const openRoute = useOpenRoute();
  // The header renders outside its screen, where expo-router's own hook finds no params.
  const { params = {} } = useRoute();

  return () => {
    const { previousScreen = ROUTES.CELLAR_LANDING } = readRouteParams(rules, params as RawParams).params;
    dispatch(saveQuery(''));
    dispatch(resetScopedFilters());
    // The screen stays mounted in its tab: if the tab shows it again, leaving it should open the landing screen. New
    // params also make `useSearchOnOpening` apply `queryParam` again, so the old one is removed.
    navigation.setParams({ previousScreen: ROUTES.CELLAR_LANDING, queryParam: undefined } as never);
    openRoute(previousScreen);
  };
}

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

/** Leaves a scope for the screen that opened it, with nothing searched or filtered any more. */
export function useLeaveScope() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const openRoute = useOpenRoute();
  // A header is drawn outside its screen, where the router's own hook finds no parameters.
  const { params = {} } = useRoute();

  return () => {
    const { previousScreen = ROUTES.CELLAR_LANDING } = readRouteParams(rules, params as RawParams).params;
    dispatch(saveQuery(''));
    dispatch(resetScopedFilters());
    // The screen stays open in its tab. New parameters count as an opening: they must not bring the old search back.
    navigation.setParams({ previousScreen: ROUTES.CELLAR_LANDING, queryParam: undefined } as never);
    openRoute(previousScreen);
  };
}

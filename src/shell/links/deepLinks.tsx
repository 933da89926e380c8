import { useLocalSearchParams, useNavigationContainerRef } from 'expo-router';
import { findFocusedRoute } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { ROUTES, type Route } from '@/constants/routes';
import { setScope } from '@/store/collection/cellarSlice';
import { COLLECTION_SCOPES } from '@/store/collection/model/scopes';
import { useNavigateToBottleForBarcode } from '@/widgets/search/useNavigateToBottleForBarcode';
import { restartSearch } from '@/store/search/searchSlice';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { integer } from '@/navigation/routeParams/rules';
import { fetchWineReviewThunk } from '@/store/notes/noteThunks';
import { setEmailVerificationToken } from '@/store/session/authSlice';
import { useAppDispatch } from '@/store/store';

import { DeepLink } from './DeepLink';

/** The id in a link: the value of one of these params or, in links like "w?123", the name of a param. */
function useLinkId(...names: string[]): number | undefined {
  const params = useLocalSearchParams();
  const name = names.find((one) => params[one] !== undefined);
  const text = name ? params[name] : Object.keys(params).find((key) => integer.read(key) !== undefined);
  return typeof text === 'string' ? integer.read(text) : undefined;
}

const createDeepLink = (route: Route, params?: Record<string, string>) =>
  function PlainDeepLink() {
    const openRoute = useOpenRoute();
    return <DeepLink open={() => openRoute(route, params)} />;
  };

export const ActivityDeepLink = createDeepLink(ROUTES.ACTIVITY_FEED);
export const EditMyProfileDeepLink = createDeepLink(ROUTES.EDIT_PROFILE);
export const MyProfileDeepLink = createDeepLink(ROUTES.MY_PROFILE);
export const SearchBarcodeDeepLink = createDeepLink(ROUTES.SEARCH_CAMERA, { initialSearchCameraMode: 'barcode' });
export const SearchLabelDeepLink = createDeepLink(ROUTES.SEARCH_CAMERA, { initialSearchCameraMode: 'label' });

/** The service's start page. The member stays where they are: at home, if the link started the app. */
export const HomeDeepLink = () => <DeepLink />;

export function WineDeepLink() {
  const iWine = useLinkId('iWine', 'id');
  const { navigateToWineDetails } = useNavigateToWineDetails();
  return <DeepLink open={() => navigateToWineDetails({ iWine, shouldPush: true })} />;
}

/** Opens a form for the wine's bottles on top of the wine's page. */
const createBottlesDeepLink = (form: Route) =>
  function BottlesDeepLink() {
    const iWine = useLinkId('wineId');
    const openRoute = useOpenRoute();
    const { navigateToWineDetails } = useNavigateToWineDetails();

    const open = () => {
      if (!iWine) return;
      navigateToWineDetails({ iWine, shouldPush: true });
      openRoute(form, { wineId: String(iWine) }, 'push');
    };
    return <DeepLink open={open} />;
  };

export const AddBottlesDeepLink = createBottlesDeepLink(ROUTES.ADD_BOTTLES);
export const ConsumeBottlesDeepLink = createBottlesDeepLink(ROUTES.CONSUME_BOTTLES);

export function ViewBottlesDeepLink() {
  const bottleId = useLinkId('barcode');
  const { navigateToBottleForBarcode } = useNavigateToBottleForBarcode();
  return <DeepLink open={() => bottleId && navigateToBottleForBarcode({ bottleId })} />;
}

export function NoteDeepLink() {
  const iNote = useLinkId('iNote', 'id');
  const dispatch = useAppDispatch();
  const navigation = useNavigationContainerRef();
  const openRoute = useOpenRoute();

  const open = async () => {
    if (!iNote) return;
    const outcome = await dispatch(fetchWineReviewThunk({ noteId: iNote }));
    if (!fetchWineReviewThunk.fulfilled.match(outcome)) return;
    const iWine = outcome.payload.Wine?.iWine ?? outcome.payload.Note.iWine;
    if (!iWine) return;
    const params = { iNote: String(iNote), iWine: String(iWine) };
    const opened = findFocusedRoute(navigation.getRootState())?.params as Record<string, unknown> | undefined;
    // A second copy of the open note would share the draft of a comment.
    if (opened?.iNote === params.iNote && opened.iWine === params.iWine) return;
    openRoute(ROUTES.TASTING_NOTE_COMMENTS, params, 'push');
  };
  return <DeepLink open={open} />;
}

export function UserProfileDeepLink() {
  const userId = useLinkId('iUserOverride', 'userId', 'id');
  const openRoute = useOpenRoute();
  return <DeepLink open={() => userId && openRoute(ROUTES.USER_PROFILE, { userId: String(userId) })} />;
}

export function CollectionDeepLink() {
  const params = useLocalSearchParams<Record<string, string>>();
  const { previousScreen = ROUTES.CELLAR_LANDING } = params;
  const scope = COLLECTION_SCOPES.find((candidate) => candidate === params.scope);
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();

  const open = () => {
    if (!scope) return;
    dispatch(setScope(scope));
    openRoute(ROUTES.CELLAR_SCOPE, { previousScreen });
  };
  return <DeepLink open={open} />;
}

export function SearchDeepLink() {
  const { query, szSearch = '' } = useLocalSearchParams();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const text = query ?? szSearch;

  const open = () => {
    if (typeof text !== 'string') return;
    dispatch(restartSearch(text));
    openRoute(ROUTES.SEARCH_SCREEN);
  };
  return <DeepLink open={open} />;
}

export function EmailValidateDeepLink() {
  const { Token } = useLocalSearchParams();
  const token = typeof Token === 'string' && Token ? Token : undefined;
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();

  const keepToken = useEffectEvent(() => void dispatch(setEmailVerificationToken(token)));
  useEffect(() => keepToken(), []);

  return <DeepLink open={() => token && openRoute(ROUTES.EMAIL_VERIFICATION, { token })} />;
}

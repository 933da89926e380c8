import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { SearchMethod } from '@/constants/search';
import { testAddBottlesActionSearchScreen } from '@/constants/testIds';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectTotalItemsInQueue } from '@/store/actionQueue/actionQueueSlice';
import { addLabelSearchMatchThunk } from '@/store/search/searchThunks';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useAutocompleteSearch } from '@/widgets/search/autocomplete/useAutocompleteSearch';
import { WineAutocompleteSuggestionsList } from '@/widgets/search/autocomplete/WineAutocompleteSuggestionsList';
import { FailedWineSearch } from '@/widgets/search/FailedWineSearch';
import { NoWinesFound } from '@/widgets/search/NoWinesFound';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { ActionSearchFrame } from '../search/frame/ActionSearchFrame';
import { ActionSearchLanding } from '../search/frame/ActionSearchLanding';
import {
  useCameraResult,
  useCameraResultParams,
  type CameraResult,
  type CameraResultParams,
} from '../search/frame/useCameraResult';
import { useLeaveQueueSearch } from '../search/frame/useLeaveQueueSearch';
import { ViewQueueButton } from '../search/frame/ViewQueueButton';
import { AddBottlesSearchResultsList } from './AddBottlesSearchResultsList';
import { extractVintageFromQuery } from './extractVintageFromQuery';
import { useChooseVintage } from './useChooseVintage';
import { useOpenAddForm } from './useOpenAddForm';

const messages = defineMessages({
  title: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
  placeholder: { defaultMessage: 'Search Any Wine', id: 'Sz/RPS5t' },
  welcome: { defaultMessage: 'Add Bottles to Your Cellar', id: 'T6BQl2aj' },
  advice: {
    defaultMessage:
      'Enter a year, name, variety, vineyard, or search for a specific producer to add bottles to your cellar.',
    id: '9Ta6OQU0',
  },
});

/** Searches all wines. A new camera result replaces the current search. */
function useWineSearch({ initialSearch, initialSearchMethod, initialSearchResults }: CameraResultParams, id: string) {
  const search = useAutocompleteSearch({
    initialQuery: initialSearch,
    initialMethod: initialSearchMethod ?? SearchMethod.EXACT,
  });
  const showCameraResult = useEffectEvent(() => {
    if (initialSearchResults) {
      search.imperitivelySetState({ query: initialSearch, results: initialSearchResults });
    }
  });
  useEffect(() => showCameraResult(), [id]);
  return search;
}

function AddBottlesSearch() {
  const params = useCameraResultParams();
  const { formatMessage } = useIntl();
  const camera = useCameraResult(params);
  const search = useWineSearch(params, camera.id);
  const close = useLeaveQueueSearch();
  const { initialSearch = '', identifiedVintage } = params;
  const { query } = search;
  const scannedVintage = query === initialSearch && !camera.isEdited ? identifiedVintage : undefined;
  return (
    <ActionSearchFrame
      floatingButton={<ViewAddQueue />}
      flow="addBottles"
      onClose={close}
      onSubmit={search.onSubmit}
      placeholder={formatMessage(messages.placeholder)}
      search={{
        query,
        camera,
        change: search.onChange,
        clear: search.onClear,
        isSuggesting: search.loadingAutocomplete,
      }}
      testID={testAddBottlesActionSearchScreen}
      title={formatMessage(messages.title)}
    >
      <AddBottlesContent
        barcode={query === initialSearch ? camera.barcode : undefined}
        camera={camera}
        identifiedVintage={scannedVintage ?? extractVintageFromQuery(query)}
        search={search}
      />
    </ActionSearchFrame>
  );
}

type AddBottlesContentProps = {
  search: ReturnType<typeof useAutocompleteSearch>;
  camera: CameraResult;
  /** Set while the query is a scanned barcode. */
  barcode?: string;
  identifiedVintage?: string;
};

function AddBottlesContent({ search, camera, barcode, identifiedVintage }: AddBottlesContentProps) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const dispatch = useAppDispatch();
  const openAddForm = useOpenAddForm();
  const { iCapture } = camera;
  const { query, results, suggestions, displaySearchResults } = search;

  const open = (iWine: number) => {
    camera.use();
    openAddForm(iWine);
  };
  const chooseVintage = useChooseVintage((iWine) => {
    if (iCapture) void dispatch(addLabelSearchMatchThunk({ iWine, iCapture }));
    open(iWine);
  });

  if (!query) {
    return (
      <ActionSearchLanding
        icon="WineBin"
        message={formatMessage(messages.advice)}
        title={formatMessage(messages.welcome)}
      />
    );
  }
  if (search.loading) return <SearchLoading />;
  if (search.loadingAutocomplete && !suggestions.length) return null;
  const reported = { query, iCapture, barcode, method: barcode ? SearchMethod.UPC : undefined };
  if (results.length) {
    return (
      <AddBottlesSearchResultsList
        identifiedVintage={identifiedVintage}
        onMatch={open}
        onWinePress={(iWine) => chooseVintage(iWine, identifiedVintage)}
        results={results}
        search={reported}
      />
    );
  }
  if (suggestions.length && !displaySearchResults) {
    return <WineAutocompleteSuggestionsList onSelectSuggestion={search.onSelectSuggestion} suggestions={suggestions} />;
  }
  if (search.hasFailed) return <FailedWineSearch onRetry={search.searchAgain} />;
  if (!search.hasSearched) return null;
  return <NoWinesFound {...reported} icon="CollectionPurchased" iconColor={colors.red[900]} />;
}

function ViewAddQueue() {
  const openRoute = useOpenRoute();
  const total = useAppSelector(selectTotalItemsInQueue);
  if (!total) return null;
  return (
    <ViewQueueButton onPress={() => openRoute(ROUTES.ACTION_QUEUE, { flow: 'addBottles' })} totalItemsInQueue={total} />
  );
}

export const AddBottlesActionSearchScreen = withConfirmationModal(AddBottlesSearch);

import { useIntl } from 'react-intl';

import type { LabelCapture } from '@/api/records/labelCapture';
import { ROUTES } from '@/constants/routes';
import { SearchMethod } from '@/constants/search';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { getIsHardMatch, getIsNone, getIsSoftMatch } from '@/store/search/model/matchKinds';
import { resetSearchFlow, setIsSearchImageWithNoResults, setiCapture } from '@/store/search/searchSlice';
import { deleteLabelCaptureThunk } from '@/store/search/searchThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useSearchWineFiltered } from '@/widgets/search/useSearchWineFiltered';

import { getCaptureName } from './getCaptureName';

const messages = defineMessages({
  unidentified: { defaultMessage: 'Unidentified', id: 'Xkhsz5Jn' },
  updateSearch: { defaultMessage: 'Update Search', id: 'XOPhAKu7' },
  findMatch: { defaultMessage: 'Find Match', id: 'ENMj1pPX' },
});

/** Result of a past label search, and the handlers of its card. */
export function useLabelSearchResult(capture: LabelCapture) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const { searchWineFiltered } = useSearchWineFiltered();

  const { iCapture, iWine, ImageUrl } = capture;
  const isNone = getIsNone(capture);
  const isHardMatch = getIsHardMatch(capture);
  const isSoftMatch = !isNone && getIsSoftMatch(capture);
  const name = isNone ? '' : getCaptureName(capture);
  const wineName = name || formatMessage(messages.unidentified);

  const getActionLabel = () => {
    if (isNone) return formatMessage(messages.updateSearch);
    return isSoftMatch ? formatMessage(messages.findMatch) : undefined;
  };

  /** Reopens the search for the photo, with the wine's name or the recognized text, if any. */
  const handleActionPress = () => {
    if (!name) dispatch(setIsSearchImageWithNoResults());
    else void searchWineFiltered({ term: name, method: SearchMethod.UPDATE_LABEL });
    dispatch(setiCapture(capture));
    openRoute(ROUTES.SEARCH_SCREEN);
  };

  const openWine = () => {
    // Ends the current search: otherwise its photo would be taken for the label of this wine.
    dispatch(resetSearchFlow());
    navigateToWineDetails({ iWine });
  };

  return {
    isNone,
    isHardMatch,
    isSoftMatch,
    wineName,
    actionLabel: getActionLabel(),
    handleActionPress,
    handleCardPress: isHardMatch && iWine ? openWine : undefined,
    handleImagePress: ImageUrl ? () => openRoute(ROUTES.VIEW_IMAGE, { uri: ImageUrl }) : undefined,
    handleDeleteCapture: () => dispatch(deleteLabelCaptureThunk(iCapture)),
  };
}

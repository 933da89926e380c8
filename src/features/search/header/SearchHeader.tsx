import { Keyboard, View } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { AppbarHeader } from '@/design-system/headers/AppbarHeader';
import { ScreenHeaderTitle } from '@/design-system/headers/ScreenHeaderTitle';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { IconButton } from '@/design-system/pressables/IconButton';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useScreenBackKey } from '@/navigation/currentRoute/useScreenBackKey';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import {
  selectAutocompleteLoading,
  selectIsSearchFromElsewhere,
  selectSearchQuery,
  selectShowSearchAutocomplete,
  selectShowSearchLanding,
} from '@/store/search/searchSelectors';
import { clearResults, clearSearchInput, setSearchQuery, setShowSearchLanding } from '@/store/search/searchSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { CameraButton } from '@/widgets/search/CameraButton';

import { useGlobalSearchInput } from '../useGlobalSearchInput';
import { SearchHistoryButton } from './SearchHistoryButton';
import { useSuggestions } from './useSuggestions';

const messages = defineMessages({
  title: { defaultMessage: 'Search', id: 'xmcVZ0BU' },
  placeholder: { defaultMessage: 'Search Wines, Reviews, or Members', id: '4VCoZWcb' },
});

const pressMeta = {
  entity: ENTITY.BUTTON,
  action: ACTIONS.PRESS,
  category: CATEGORIES.SEARCH,
  label: 'SearchHeader',
  type: 'clear search text',
};

/** A larger title would leave too little space for the field. */
const TITLE_SCALE = 1.5;

/** Shows the title only on the landing page. */
export function SearchHeader() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const screen_name = useAppPathName();
  const query = useAppSelector(selectSearchQuery) ?? '';
  const showsLanding = useAppSelector(selectShowSearchLanding);
  const showsSuggestions = useAppSelector(selectShowSearchAutocomplete);
  const isLoading = useAppSelector(selectAutocompleteLoading);
  const isFromElsewhere = useAppSelector(selectIsSearchFromElsewhere);
  const { suggest } = useSuggestions();
  const { handleGlobalSearchInput } = useGlobalSearchInput();

  const leaveLanding = () => void dispatch(setShowSearchLanding(false));

  const change = (text: string) => {
    // The landing page can reappear while the field keeps the focus.
    if (showsLanding) leaveLanding();
    if (!showsSuggestions) dispatch(clearSearchInput());
    dispatch(setSearchQuery(text));
    suggest(text);
  };

  const submit = (typed: string) => {
    Keyboard.dismiss();
    const text = typed.trim();
    if (!text) return;
    handleGlobalSearchInput(text);
    track(EVENTS.SUBMIT_SEARCH, {
      entity: ENTITY.SEARCH,
      action: ACTIONS.SUBMIT,
      category: CATEGORIES.SEARCH,
      screen_name: ROUTES.SEARCH_STACK,
      variant: VARIANT.FREEFORM_TEXT,
      query: text,
    });
  };

  const clear = () => {
    dispatch(clearSearchInput());
    Keyboard.dismiss();
    track(EVENTS.PRESS_CLEAR_SEARCH, pressMeta);
  };

  const goBack = () => {
    Keyboard.dismiss();
    dispatch(clearResults());
    dispatch(setShowSearchLanding(true));
    track(EVENTS.PRESS_BACK, { ...pressMeta, screen_name: ROUTES.SEARCH_STACK });
  };

  // After a search from another screen, the key returns there.
  useScreenBackKey(showsLanding || isFromElsewhere ? undefined : goBack);

  return (
    <AppbarHeader accessible={false} style={[styles.header, showsLanding ? styles.tall : containerStyles.screenHeader]}>
      {/* Same element with and without the title: otherwise the field would remount and lose the focus. */}
      <View style={styles.column}>
        {showsLanding && <TitleRow title={formatMessage(messages.title)} />}
        <View style={styles.row}>
          {!showsLanding && (
            <IconButton
              accessibilityLabel={ACCESSIBILITY_LABELS.GO_BACK}
              isLeading
              name="CaretLeft"
              onPress={goBack}
              size={28}
            />
          )}
          <SearchInput
            analyticsMeta={{ screen_name, category: CATEGORIES.SEARCH, component_name: 'SearchHeader' }}
            containerStyle={styles.field}
            loading={isLoading}
            onChangeText={change}
            onClearPress={clear}
            onFocus={leaveLanding}
            onSubmitEditing={({ nativeEvent }) => submit(nativeEvent.text)}
            placeholder={formatMessage(messages.placeholder)}
            returnKeyType="search"
            value={query}
          />
        </View>
      </View>
    </AppbarHeader>
  );
}

function TitleRow({ title }: { title: string }) {
  const styles = getStyles(useCustomTheme());
  const openRoute = useOpenRoute();
  return (
    // The title is in the same place as in the other tabs.
    <View style={[styles.row, containerStyles.screenHeader]}>
      <ScreenHeaderTitle isSection maxFontSizeMultiplier={TITLE_SCALE} title={title} />
      <SearchHistoryButton onPress={() => openRoute(ROUTES.VIEW_LABEL_SEARCHES)} />
      <CameraButton isTrailing />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    backgroundColor: colors.white,
    borderBottomColor: colors.outline,
    borderBottomWidth: spacing.hairline,
    paddingHorizontal: spacing.large,
  },
  tall: { alignItems: 'flex-start', height: 120 },
  column: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
  field: { flex: 1, width: 'auto' },
}));

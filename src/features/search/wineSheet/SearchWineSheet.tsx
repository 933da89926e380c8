import { useNavigation } from 'expo-router';
import { StackActions, type NavigationAction } from 'expo-router/react-navigation';
import { useIntl } from 'react-intl';
import { Keyboard, View } from 'react-native';

import { isAnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { Screen } from '@/analytics/Screen';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchMethod } from '@/constants/search';
import { TextButton } from '@/design-system/buttons/TextButton';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useClaimedProps, useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useGoBack } from '@/navigation/opening/useGoBack';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { json, optional, text, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { useAutocompleteSearch } from '@/widgets/search/autocomplete/useAutocompleteSearch';
import { useAddNewVintage } from '@/widgets/wine/useAddNewVintage';

import { WineSheetContent } from './WineSheetContent';

const messages = defineMessages({
  title: { id: '+wtg2csy', defaultMessage: 'Identify Wine' },
  placeholder: { defaultMessage: 'Search Any Wine', id: 'Sz/RPS5t' },
  cancel: { id: '47FYwba+', defaultMessage: 'Cancel' },
});

const routeParams = {
  propsStoreId: withDefault(text, ''),
  analyticsMeta: optional(json(isAnalyticsMeta)),
};

type SheetNavigation = { dispatch: (action: NavigationAction) => void };

function SearchWine({ propsStoreId, analyticsMeta }: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const goBack = useGoBack();
  const { claimSearchWineSheetProps } = useNonSerializablePropsContext();
  const opener = useClaimedProps(claimSearchWineSheetProps, propsStoreId);
  const wineName = decodeHtmlEntities(opener?.wineName ?? '');
  const base = { screen_name: ROUTES.SEARCH_WINE_SHEET, category: CATEGORIES.BULK_IMPORTS, ...analyticsMeta };
  const search = useAutocompleteSearch({
    initialQuery: wineName,
    initialMethod: SearchMethod.EXACT,
    analyticsMeta: { ...base, entity: ENTITY.SHEET },
  });

  const title = formatMessage(messages.title);
  const navigation = useNavigation<SheetNavigation>();
  useScreenTitle(title);

  const chooseVintage = (iWine: number) => {
    track(EVENTS.SELECT_VINTAGE, { ...base, action: ACTIONS.SELECT, entity: ENTITY.VINTAGE });
    opener?.handleMapImport(iWine);
    // Also closes the sheet in which the vintage may have been added.
    navigation.dispatch(StackActions.popToTop());
  };
  const openVintageForm = useAddNewVintage(({ iWine }) => chooseVintage(iWine));
  const addVintage = (iWine: number) => {
    track(EVENTS.PRESS_ADD_VINTAGE, { ...base, action: ACTIONS.PRESS, entity: ENTITY.ADD_VINTAGE });
    openVintageForm(iWine);
  };

  return (
    <Screen analyticsMeta={{ ...base, query: wineName }} route={ROUTES.SEARCH_WINE_SHEET}>
      <View style={styles.header}>
        <SearchInput
          accessibilityLabel={title}
          analyticsMeta={base}
          autoFocus
          containerStyle={styles.field}
          loading={search.loadingAutocomplete}
          onChangeText={search.onChange}
          onClearPress={() => {
            search.onClear();
            Keyboard.dismiss();
          }}
          placeholder={formatMessage(messages.placeholder)}
          onEndEditing={() => Keyboard.dismiss()}
          onSubmitEditing={({ nativeEvent }) => {
            Keyboard.dismiss();
            search.onSubmit(nativeEvent.text);
          }}
          returnKeyType="search"
          value={search.query}
        />
        <TextButton onPress={goBack}>{formatMessage(messages.cancel)}</TextButton>
      </View>
      <View style={styles.content}>
        <WineSheetContent onAddVintage={addVintage} onVintagePress={chooseVintage} search={search} />
      </View>
    </Screen>
  );
}

/** For imported purchases whose wine the service didn't recognise, or mistook for another one. */
export const SearchWineSheet = withRouteParams(routeParams, (params) => (
  <SearchWine key={params.propsStoreId} {...params} />
));

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderBottomColor: colors.outline,
    borderBottomWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    height: 64,
    paddingHorizontal: spacing.large,
  },
  field: { flex: 1, width: 'auto' },
  content: { backgroundColor: colors.gray[50], flex: 1 },
}));

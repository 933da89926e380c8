import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { Card } from '@/design-system/cards/Card';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { setScope } from '@/store/collection/cellarSlice';
import { addDismissedAction } from '@/store/preferences/preferencesSlice';
import { DISMISSABLE_ACTION } from '@/store/preferences/preferencesState';
import { selectSearchQuery } from '@/store/search/searchSelectors';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Looking for your wine?', id: 'qEihAdiT' },
  message: {
    defaultMessage: 'Find wines in your cellar and items pending delivery by searching within your collection.',
    id: 'al7UZeLb',
  },
  search: { defaultMessage: 'Search Collection', id: 'r/MSdbb2' },
  dismiss: { defaultMessage: 'Dismiss Forever', id: '0ZoxT7S8' },
});

/** Repeats the search in the member's collection. */
export function SearchMyCollectionCallout() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const query = useAppSelector(selectSearchQuery) ?? '';

  const searchCollection = () => {
    dispatch(setScope('cellar'));
    openRoute(ROUTES.CELLAR_SCOPE, { previousScreen: ROUTES.SEARCH_SCREEN, queryParam: query });
  };

  return (
    <Card>
      <Text accessibilityRole="header" variant="titleSmall">
        {formatMessage(messages.title)}
      </Text>
      <Text variant="bodySmall">{formatMessage(messages.message)}</Text>
      <View style={styles.buttons}>
        <Button label={formatMessage(messages.search)} onPress={searchCollection} size="sm" />
        <Button
          label={formatMessage(messages.dismiss)}
          onPress={() => dispatch(addDismissedAction(DISMISSABLE_ACTION.SEARCH_COLLECTION))}
          size="sm"
          variant="secondary"
        />
      </View>
    </Card>
  );
}

const getStyles = themed(({ spacing }) => ({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.base, marginTop: spacing.smaller },
}));

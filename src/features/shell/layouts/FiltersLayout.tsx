import { Stack } from 'expo-router';
import { useIntl } from 'react-intl';

import { CATEGORIES } from '@/analytics/vocabulary';
import { ROUTES } from '@/constants/routes';
import { defineMessages } from '@/utils/defineMessages';

import { plainSubHeader } from './headers';
import { analyticsParams } from './initialParams';

const messages = defineMessages({ filters: { id: 'zSOvI0LO', defaultMessage: 'Filters' } });

const screenOptions = {
  presentation: 'card',
  animation: 'slide_from_right',
  animationTypeForReplace: 'push',
  gestureDirection: 'horizontal',
  fullScreenGestureEnabled: true,
} as const;

const paramsOf = (screenName: string) => analyticsParams({ screen_name: screenName, category: CATEGORIES.MY_WINES });

/** The stack inside the filters sheet. */
export function FiltersLayout() {
  const { formatMessage } = useIntl();
  return (
    <Stack initialRouteName="filters" screenOptions={screenOptions}>
      <Stack.Screen
        name="filters"
        options={{ title: formatMessage(messages.filters), header: plainSubHeader }}
        initialParams={paramsOf(ROUTES.CELLAR_FILTERS)}
      />
      <Stack.Screen name="block" initialParams={paramsOf(ROUTES.FILTER_BLOCK_BOTTOM_SHEET)} />
    </Stack>
  );
}

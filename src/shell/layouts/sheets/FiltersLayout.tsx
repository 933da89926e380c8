import { Stack, useNavigation, type NativeStackHeaderProps } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';

import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { CellarFiltersFooter } from '@/features/collection/filters/CellarFiltersFooter';
import type { SheetNavigation } from '@/navigation/sheets/useSheetOptions';
import { defineMessages } from '@/utils/defineMessages';

import { analyticsParams } from '../initialParams';

const messages = defineMessages({ filters: { id: 'zSOvI0LO', defaultMessage: 'Filters' } });

const screenOptions = {
  presentation: 'card',
  animation: 'slide_from_right',
  animationTypeForReplace: 'push',
  gestureDirection: 'horizontal',
  fullScreenGestureEnabled: true,
} as const;

const sheetHeader = ({ options }: NativeStackHeaderProps) => <BottomSheetScreenHeader title={options.title} />;

const paramsOf = (screenName: string) => analyticsParams({ screen_name: screenName, category: CATEGORIES.MY_WINES });

export function FiltersLayout() {
  const { formatMessage } = useIntl();
  const sheet = useNavigation<SheetNavigation>();
  const title = formatMessage(messages.filters);
  // Before the sheet shows. Each screen sets its own footer when it gets focus.
  useLayoutEffect(() => sheet.setOptions({ title, footerComponent: CellarFiltersFooter }), [sheet, title]);
  const contentStyle = { backgroundColor: useCustomTheme().colors.surface };
  return (
    <Stack initialRouteName="filters" screenOptions={{ ...screenOptions, contentStyle, header: sheetHeader }}>
      <Stack.Screen name="filters" options={{ title }} initialParams={paramsOf(ROUTES.CELLAR_FILTERS)} />
      <Stack.Screen name="block" initialParams={paramsOf(ROUTES.FILTER_BLOCK_BOTTOM_SHEET)} />
    </Stack>
  );
}

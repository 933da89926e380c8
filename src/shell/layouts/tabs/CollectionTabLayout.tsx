import { Stack } from 'expo-router';
import { useIntl } from 'react-intl';

import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { CollectionScreenHeader } from '@/features/collection/scope/CollectionScreenHeader';
import { scopeTitles } from '@/features/collection/scope/scopeMessages';
import { selectScope } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';

import { sectionHeader } from '../headers';
import { analyticsParams } from '../initialParams';
import { sharedScreens } from './sharedScreens';

const scopeParams = {
  previousScreen: ROUTES.CELLAR_LANDING,
  ...analyticsParams({ screen_name: ROUTES.CELLAR_SCOPE, category: CATEGORIES.MY_WINES }),
};

const scopeHeader = () => <CollectionScreenHeader />;

export function CollectionTabLayout() {
  const { formatMessage } = useIntl();
  const scopeTitle = formatMessage(scopeTitles[useAppSelector(selectScope)]);
  return (
    <Stack initialRouteName="landing">
      <Stack.Screen
        name="landing"
        options={{ title: 'Collection', header: sectionHeader, headerShadowVisible: false }}
      />
      <Stack.Screen name="scope" options={{ title: scopeTitle, header: scopeHeader }} initialParams={scopeParams} />
      {sharedScreens()}
    </Stack>
  );
}

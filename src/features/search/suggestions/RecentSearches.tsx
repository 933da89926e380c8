import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectSearchRecentSearches } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { SearchCallouts } from '../callouts/SearchCallouts';
import { SearchTextList } from './SearchTextList';

const messages = defineMessages({ recent: { defaultMessage: 'Recent', id: 'iXpep1vG' } });

type RecentSearchesProps = { onItemPress: (name: string, isFromAutocomplete: boolean) => void };

export function RecentSearches({ onItemPress }: RecentSearchesProps) {
  const recentSearches = useAppSelector(selectSearchRecentSearches);
  return (
    <SearchTextList
      header={<RecentSearchesHeader />}
      texts={recentSearches.map(({ name, isFromAutocomplete }) => ({
        text: name,
        isRecentSearch: true,
        search: () => onItemPress(name, isFromAutocomplete),
      }))}
    />
  );
}

function RecentSearchesHeader() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  return (
    <View>
      <SearchCallouts />
      <Text accessibilityRole="header" style={[styles.title, useColumnInset()]} variant="titleSmall">
        {formatMessage(messages.recent)}
      </Text>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ title: { paddingTop: spacing.large } }));

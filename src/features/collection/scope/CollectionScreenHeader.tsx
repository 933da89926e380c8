import { useRoute } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testShowCellarSearchButton } from '@/constants/testIds';
import { TextButton } from '@/design-system/buttons/TextButton';
import { ScreenHeader } from '@/design-system/headers/ScreenHeader';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { BackButton } from '@/design-system/pressables/BackButton';
import { IconButton } from '@/design-system/pressables/IconButton';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { CameraButton } from '@/widgets/search/CameraButton';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { selectQuery, selectScope } from '@/store/collection/cellarSelectors';
import { saveQuery } from '@/store/collection/cellarSlice';

import { scopeSearchPlaceholders, scopeTitles } from './scopeMessages';
import { useLeaveScope } from './useLeaveScope';

const OPEN_SEARCH = 'open search';

const messages = defineMessages({ cancel: { defaultMessage: 'Cancel', id: '47FYwba+' } });

export function CollectionScreenHeader() {
  const query = useAppSelector(selectQuery);
  const dispatch = useAppDispatch();
  const { params } = useRoute();
  const [isSearching, setIsSearching] = useState(false);
  // Opening the list again closes the search that was left open.
  // eslint-disable-next-line react-hooks/set-state-in-effect -- during the render, the old query would reopen it
  useEffect(() => setIsSearching(false), [params]);
  // The query can also come from elsewhere: the global search, or a label that the camera has read.
  if (query && !isSearching) setIsSearching(true);

  const cancel = () => {
    dispatch(saveQuery(''));
    setIsSearching(false);
  };

  return (
    <ScreenHeader
      customElement={isSearching ? <SearchRow onCancel={cancel} /> : <TitleRow onSearch={() => setIsSearching(true)} />}
    />
  );
}

function TitleRow({ onSearch }: { onSearch: () => void }) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const scope = useAppSelector(selectScope);
  const leaveScope = useLeaveScope();
  return (
    <>
      <BackButton onPress={leaveScope} />
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title} variant="headlineMedium">
        {formatMessage(scopeTitles[scope])}
      </Text>
      <IconButton
        accessibilityHint="search my cellar"
        accessibilityLabel={OPEN_SEARCH}
        name="MagnifyingGlass"
        onPress={onSearch}
        testID={testShowCellarSearchButton}
      />
      <CameraButton isCellarScope isTrailing />
    </>
  );
}

function SearchRow({ onCancel }: { onCancel: () => void }) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const scope = useAppSelector(selectScope);
  const query = useAppSelector(selectQuery);
  const meta = { screen_name: ROUTES.CELLAR_SCOPE, category: CATEGORIES.MY_WINES };
  return (
    <>
      <SearchInput
        analyticsMeta={meta}
        autoFocus
        containerStyle={styles.field}
        onChangeText={(text) => dispatch(saveQuery(text))}
        onClearPress={() => dispatch(saveQuery(''))}
        onFocus={() => track(EVENTS.TEXT_INPUT_FOCUS, { ...meta, action: ACTIONS.FOCUS, entity: ENTITY.TEXT_INPUT })}
        placeholder={formatMessage(scopeSearchPlaceholders[scope])}
        value={query}
      />
      <TextButton onPress={onCancel}>{formatMessage(messages.cancel)}</TextButton>
    </>
  );
}

const getStyles = themed(({ spacing }) => ({
  title: { flex: 1 },
  field: { flex: 1, marginRight: spacing.baseAndAHalf, width: 'auto' },
}));

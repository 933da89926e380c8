import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { FlatList, View } from 'react-native';

import type { InboxMessage } from '@/api/records/inboxMessage';
import { IterableInAppMessageType } from '@/constants/inboxMessages';
import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { HideableView } from '@/design-system/scaffolding/HideableView';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { usePlatformAgnosticRefresh } from '@/design-system/scaffolding/usePlatformAgnosticRefresh';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { selectImportBatches } from '@/store/bulkImports/bulkImportsSlice';
import { fetchBulkImportBatchesThunk } from '@/store/bulkImports/bulkImportThunks';
import { selectToken } from '@/store/session/authSlice';
import { isSignedIn } from '@/store/session/isSignedIn';
import { store, useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useInAppMessagesContext } from '@/widgets/inbox/InAppMessagesProvider';

import { InAppMessageItem } from './rows/InAppMessageItem';

const messages = defineMessages({
  emptyTitle: { defaultMessage: "You're all caught up.", id: 'brhjJ2J4' },
  emptyMessage: { defaultMessage: "When there are new updates for you, they'll show up here.", id: 'gzzl16tL' },
  failed: { defaultMessage: 'Unable to Retrieve Notifications', id: 'PIrJibzP' },
  youHave: { defaultMessage: 'You have', id: 'PW7OCSrU' },
  importsAvailable: { defaultMessage: 'imports available to view.', id: 'Iy/2zYVQ' },
});

/** A single row for all imports. Created here, because the messaging service doesn't know of them. */
function useImportRow(): InboxMessage[] {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const hasImports = useAppSelector(selectImportBatches).length > 0;

  useEffect(() => void dispatch(fetchBulkImportBatchesThunk()), [dispatch]);

  if (!hasImports) return [];
  return [
    {
      messageId: 'bulk-imports-available',
      read: true,
      saveToInbox: true,
      createdAt: 0,
      expiresAt: 0,
      inboxMetadata: {
        title: formatMessage(messages.youHave),
        subtitle: formatMessage(messages.importsAvailable),
      },
      content: {
        html: '',
        payload: { icon: 'Receipt', type: IterableInAppMessageType.Default, link: ROUTES.BULK_IMPORTS_QUEUE },
      },
    },
  ];
}

function useMarkAsReadOnLeaving() {
  const { markAllAsRead, refreshMessages } = useInAppMessagesContext();

  const leave = useEffectEvent(async () => {
    // Signing out closes the screen too.
    if (!isSignedIn(selectToken(store.getState()))) return;
    await markAllAsRead();
    await refreshMessages();
  });

  useEffect(() => () => void leave(), []);
}

const Separator = () => <View style={getStyles(useCustomTheme()).separator} />;

export function InAppMessages() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const { height } = useTabBarVisibility();
  const dispatch = useAppDispatch();
  const { messages: inbox, loading, hasFailed, refreshMessages } = useInAppMessagesContext();
  const rows = [...useImportRow(), ...inbox];
  const { refreshControl } = usePlatformAgnosticRefresh({ onRefresh: refreshMessages });
  useMarkAsReadOnLeaving();

  const retry = useEffectEvent(() => {
    if (hasFailed) void refreshMessages();
  });
  useEffect(() => retry(), []);

  const reload = () => {
    void refreshMessages();
    void dispatch(fetchBulkImportBatchesThunk());
  };
  const failedLoad = <FailedLoad onRetry={reload} title={formatMessage(messages.failed)} />;
  return (
    <View style={styles.screen}>
      <HideableView isHidden={loading}>
        <FlatList
          contentContainerStyle={{ paddingBottom: height }}
          data={rows}
          ItemSeparatorComponent={Separator}
          keyExtractor={({ messageId }) => messageId}
          ListEmptyComponent={
            hasFailed ? null : (
              <EmptyScreen
                icon="Bell"
                message={formatMessage(messages.emptyMessage)}
                title={formatMessage(messages.emptyTitle)}
              />
            )
          }
          ListFooterComponent={hasFailed ? failedLoad : null}
          refreshControl={refreshControl}
          renderItem={({ item, index }) => (
            <InAppMessageItem message={item} style={index === rows.length - 1 && styles.lastRow} />
          )}
        />
      </HideableView>
      {loading && <LoadingSpinner />}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  separator: {
    ...containerStyles.maxWidthContainer,
    backgroundColor: colors.border,
    height: spacing.hairline,
  },
  lastRow: { borderBottomColor: colors.border, borderBottomWidth: spacing.hairline },
}));

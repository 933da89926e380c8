import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Unable to load your collection', id: 'b59DhbGy' },
});

/** A one-line error for screens that show counts of a collection that failed to load. */
export function CollectionUnavailable({ style }: { style?: StyleProp<ViewStyle> }) {
  const { formatMessage } = useIntl();
  const { refetchMyCellar } = useFetchMyCellar();
  return (
    <View style={style}>
      <FailedLoad onRetry={() => void refetchMyCellar()} size="line" title={formatMessage(messages.title)} />
    </View>
  );
}

import { useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { MemberSummary } from '@/api/records/member';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectPendingFriendById } from '@/store/members/connectionSelectors';
import { declineFriendRequestThunk } from '@/store/members/connectionThunks';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useFriendActions } from '@/widgets/members/connections/useFriendActions';

import { RowButton } from './RowButton';

const messages = defineMessages({
  accept: { defaultMessage: 'Accept', id: 'sjzLbXqR' },
  deny: { defaultMessage: 'Deny', id: 'htvX+Z11' },
  unfriend: { defaultMessage: 'Unfriend', id: 'DJoYhge/' },
});

function AcceptDeclineButtons({ iUser, Name }: MemberSummary) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { handleFriend, isLoading } = useFriendActions();
  const [isDenying, setIsDenying] = useState(false);

  // Both end the request: while one is in flight, the other is a no-op.
  const accept = () => {
    if (!isDenying) void handleFriend(iUser, Name);
  };
  const deny = async () => {
    if (isLoading) return;
    setIsDenying(true);
    await dispatch(declineFriendRequestThunk({ userId: iUser }));
    setIsDenying(false);
  };

  return (
    <View style={styles.buttons}>
      <RowButton label={formatMessage(messages.accept)} loading={isLoading} onPress={accept} />
      <RowButton
        label={formatMessage(messages.deny)}
        loading={isDenying}
        onPress={() => void deny()}
        variant="secondary"
      />
    </View>
  );
}

function UnfriendButton({ iUser, Name }: MemberSummary) {
  const { formatMessage } = useIntl();
  const { handleUnfriend, isLoading } = useFriendActions();
  return (
    <RowButton
      label={formatMessage(messages.unfriend)}
      loading={isLoading}
      mode="outlined"
      onPress={() => handleUnfriend(iUser, Name)}
    />
  );
}

export function FriendRequestButtons(member: MemberSummary) {
  const hasRequested = useAppSelector((state) => !!selectPendingFriendById(state, member.iUser));
  return hasRequested ? <AcceptDeclineButtons {...member} /> : <UnfriendButton {...member} />;
}

const getStyles = themed(({ spacing }) => ({
  buttons: { flexDirection: 'row', gap: spacing.base },
}));

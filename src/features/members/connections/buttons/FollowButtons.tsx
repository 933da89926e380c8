import { useIntl } from 'react-intl';

import type { MemberSummary } from '@/api/records/member';
import { useSinglePress } from '@/design-system/pressables/useSinglePress';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { selectUserId } from '@/store/members/usersSlice';
import { useUserConnectionStatus } from '@/store/members/useUserConnectionStatus';
import { useAppSelector } from '@/store/store';
import { useFollowActions } from '@/widgets/members/connections/useFollowActions';
import { useOnlyVerifiedOnPress } from '@/widgets/members/connections/useOnlyVerifiedOnPress';
import { messages, useSocialActions } from '@/widgets/members/connections/useSocialActions';

import { RowButton } from './RowButton';

/** Unlike following, this needs no verified e-mail address. */
export function UnfollowButton({ iUser, Name }: MemberSummary) {
  const { formatMessage } = useIntl();
  const { handleUnfollow, isLoading } = useFollowActions();
  return (
    <RowButton
      label={formatMessage(messages.unfollow)}
      loading={isLoading}
      mode="outlined"
      onPress={() => void handleUnfollow(iUser, Name)}
    />
  );
}

export function ToggleFollowingButton({ iUser, Name, ProfilePhotoUrl }: MemberSummary) {
  const { formatMessage } = useIntl();
  const { isFollowing } = useUserConnectionStatus(iUser);
  const { handleFollow, handleUnfollow, isLoading } = useFollowActions();
  const { onPressIfValidEmail } = useOnlyVerifiedOnPress({
    onPress: () => (isFollowing ? handleUnfollow(iUser, Name) : handleFollow(iUser, Name, ProfilePhotoUrl)),
  });
  const press = useSinglePress(onPressIfValidEmail);
  return (
    <RowButton
      label={formatMessage(isFollowing ? messages.unfollow : messages.follow)}
      loading={isLoading}
      mode={isFollowing ? 'outlined' : 'contained'}
      onPress={press}
    />
  );
}

function ConnectionMenuButton({ iUser, Name }: MemberSummary) {
  const { formatMessage } = useIntl();
  const { isFollowing, isLoading, options } = useSocialActions(iUser, Name);
  const { open } = useSelectSheet({ type: 'ActionMenu', title: Name, options });
  const { onPressIfValidEmail } = useOnlyVerifiedOnPress({ onPress: open });
  return (
    <RowButton
      icon="CaretDown"
      iconPosition="right"
      label={formatMessage(isFollowing ? messages.unfollow : messages.follow)}
      loading={isLoading}
      mode={isFollowing ? 'outlined' : 'contained'}
      onPress={onPressIfValidEmail}
    />
  );
}

/** For another member's lists, which may contain the signed-in member: nobody follows themselves. */
export function ListFollowButton(member: MemberSummary) {
  const isMyself = useAppSelector(selectUserId) === member.iUser;
  return isMyself ? null : <ConnectionMenuButton {...member} />;
}

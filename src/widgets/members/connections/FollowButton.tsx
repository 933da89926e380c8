import { useIntl } from 'react-intl';

import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';

import { useOnlyVerifiedOnPress } from './useOnlyVerifiedOnPress';
import { messages, useSocialActions } from './useSocialActions';

type FollowButtonProps = Pick<ButtonProps, 'buttonColor' | 'fullwidth' | 'size' | 'style' | 'variant'> & {
  userId: number;
  username?: string;
};

/** Shows the connection to another member, and opens the menu that changes it. */
export function FollowButton({
  userId,
  username = '',
  fullwidth = true,
  variant = 'primary',
  ...rest
}: FollowButtonProps) {
  const { formatMessage } = useIntl();
  const { isFriend, isFollowing, isRequested, isLoading, options } = useSocialActions(userId, username);
  const { open } = useSelectSheet({ type: 'ActionMenu', title: username, options });
  const { onPressIfValidEmail } = useOnlyVerifiedOnPress({ onPress: open });

  const getLabel = () => {
    if (isRequested) return messages.pending;
    if (isFriend) return messages.friends;
    return isFollowing ? messages.following : messages.follow;
  };

  return (
    <Button
      {...rest}
      fullwidth={fullwidth}
      icon="CaretDown"
      iconPosition="right"
      label={formatMessage(getLabel())}
      loading={isLoading}
      mode={isRequested || isFriend || isFollowing ? 'outlined' : 'contained'}
      onPress={onPressIfValidEmail}
      variant={variant}
    />
  );
}

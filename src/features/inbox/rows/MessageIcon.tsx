import { StyleSheet, View } from 'react-native';

import type { InboxMessagePayload } from '@/api/records/inboxMessage';
import { Avatar } from '@/design-system/avatars/Avatar';
import { scaleIconSize } from '@/design-system/icons/iconSizes';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { glyphMap } from '@/design-system/icons/QuorvelIconSet';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectConnection } from '@/store/members/connectionSelectors';
import { useAppSelector } from '@/store/store';

const ICON_SIZE = 20;
const AVATAR_SIZE = 32;
const AVATAR_LABEL = 'view users profile';
/** Fallback for icons that this version doesn't have. */
const FALLBACK_ICON = 'Bell';

export function PayloadIcon({ icon = '' }: Pick<InboxMessagePayload, 'icon'>) {
  const theme = useCustomTheme();
  return (
    <View style={getStyles(theme).well}>
      <QuorvelIcon color={theme.colors.gray[700]} name={glyphMap.has(icon) ? icon : FALLBACK_ICON} size={ICON_SIZE} />
    </View>
  );
}

type MemberAvatarProps = { name?: string; photo?: string | null };

export const MemberAvatar = ({ name, photo }: MemberAvatarProps) => (
  <View style={[getStyles(useCustomTheme()).well, styles.untouched]}>
    <Avatar
      accessibilityLabel={AVATAR_LABEL}
      imageSrc={photo ?? undefined}
      key={photo}
      name={name}
      size={AVATAR_SIZE}
    />
  </View>
);

/** Uses the name and photo from the member's connections, or else the name in the message. */
export function RequesterAvatar({ requesterId, requesterUsername }: InboxMessagePayload) {
  const member = useAppSelector((state) => selectConnection(state, requesterId ?? 0));
  return <MemberAvatar name={member?.Name || requesterUsername} photo={member?.ProfilePhotoUrl} />;
}

// The row handles the presses.
const styles = StyleSheet.create({ untouched: { backgroundColor: 'transparent', pointerEvents: 'none' } });

const getStyles = themed(({ colors }) => {
  const edge = scaleIconSize(ICON_SIZE) + 12;
  return {
    well: {
      alignItems: 'center',
      backgroundColor: colors.gray[100],
      borderRadius: edge / 2,
      height: edge,
      justifyContent: 'center',
      width: edge,
    },
  };
});

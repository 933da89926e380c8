import { Keyboard, View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { BadgeButton } from '@/design-system/avatars/BadgeButton';
import { Image } from '@/design-system/avatars/Image';
import { IconButton } from '@/design-system/pressables/IconButton';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';

const THUMBNAIL = 'uploaded image thumbnail';
const REMOVE = 'remove attachment';
const ADD = 'add photo';

const REMOVE_HIT_SLOP = 12;

type AddAttachmentsProps = {
  /** URIs of photos on the device. */
  attachments: readonly string[];
  removeAttachment: (uri: string) => void;
};

export function AddAttachments({ attachments, removeAttachment }: AddAttachmentsProps) {
  const styles = getStyles(useCustomTheme());
  const openRoute = useOpenRoute();

  const addPhoto = () => {
    Keyboard.dismiss();
    openRoute(ROUTES.REPORT_ISSUE_CAMERA);
  };

  return (
    <View style={styles.row}>
      {attachments.map((uri, index) => (
        <View key={`${uri} ${index}`}>
          <Image accessibilityLabel={THUMBNAIL} accessibilityRole="image" source={{ uri }} style={styles.photo} />
          <BadgeButton
            accessibilityLabel={REMOVE}
            hitSlop={REMOVE_HIT_SLOP}
            icon="X"
            onPress={() => removeAttachment(uri)}
            size={12}
            style={styles.remove}
          />
        </View>
      ))}
      <IconButton
        accessibilityLabel={ADD}
        contained
        name="CameraPlus"
        onPress={addPhoto}
        size={24}
        style={styles.add}
      />
    </View>
  );
}

const EDGE = 48;

const getStyles = themed(({ colors, roundness, spacing }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.large },
  photo: { borderRadius: roundness, height: EDGE, width: EDGE },
  remove: { bottom: undefined, padding: spacing.smaller, right: -12, top: -12 },
  add: { backgroundColor: colors.surface, height: EDGE, width: EDGE },
}));

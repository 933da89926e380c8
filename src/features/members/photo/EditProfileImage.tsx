import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Avatar } from '@/design-system/avatars/Avatar';
import { Button } from '@/design-system/buttons/Button';
import { Card } from '@/design-system/cards/Card';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { listStyles } from '@/design-system/text/listStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { json, optional } from '@/navigation/routeParams/rules';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import type { Picture } from '@/platform/imageEditor/types';
import { selectIsEmailValid, selectMyProfile } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import { useConfirmDeletePhoto } from './useConfirmDeletePhoto';
import { useSelectImage } from './useSelectImage';

const messages = defineMessages({
  takePhoto: { defaultMessage: 'Take Photo', id: 'bylW74UZ' },
  selectImage: { defaultMessage: 'Select Image', id: 'XmcDl5Oc' },
});

const REMOVE_LABEL = 'remove profile image';

const PHOTO_SIZE = 150;

const params = { image: optional(json<Pick<Picture, 'uri'>>(({ uri }) => typeof uri === 'string')) };

type ScreenNavigation = { setParams: (params: { image: undefined }) => void };

export const EditProfileImage = withConfirmationModal(function EditProfileImage() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { height } = useTabBarVisibility();
  const openRoute = useOpenRoute();
  const navigation = useNavigation<ScreenNavigation>();
  const { Name, ProfilePhotoUrl } = useAppSelector(selectMyProfile);
  const isEmailValid = useAppSelector(selectIsEmailValid);
  const selectImage = useSelectImage();
  const { showDeleteModal } = useConfirmDeletePhoto({ onDelete: () => navigation.setParams({ image: undefined }) });
  const uploaded = useRouteParams(params)?.image?.uri;
  const [failedUrl, setFailedUrl] = useState<string>();
  // Shows a new photo before the profile contains it. In browsers, its URL is invalid after a page reload.
  const photo = uploaded && uploaded !== failedUrl ? uploaded : ProfilePhotoUrl;

  const takePhoto = () => {
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      action: ACTIONS.PRESS,
      entity: ENTITY.PRIMARY_ACTION,
      category: CATEGORIES.MY_PROFILE,
      label: 'Take Photo with Camera',
    });
    openRoute(ROUTES.PROFILE_IMAGE_CAMERA, { previewMode: 'false' });
  };

  return (
    <WhenMemberLoaded>
      <ScrollView contentContainerStyle={{ paddingBottom: height + theme.spacing.large }} style={styles.screen}>
        <Card style={[listStyles.topItemCardList, styles.card]}>
          <View style={styles.photo}>
            <Avatar
              actionIcon={photo ? 'X' : undefined}
              actionLabel={REMOVE_LABEL}
              disabled={!isEmailValid}
              imageSrc={photo ?? undefined}
              key={photo}
              name={Name}
              onPhotoError={() => setFailedUrl(uploaded)}
              onPressAction={showDeleteModal}
              size={PHOTO_SIZE}
            />
          </View>
          <Button disabled={!isEmailValid} fullwidth label={formatMessage(messages.takePhoto)} onPress={takePhoto} />
          <Button
            disabled={!isEmailValid}
            fullwidth
            label={formatMessage(messages.selectImage)}
            mode="outlined"
            onPress={() => void selectImage()}
          />
        </Card>
      </ScrollView>
    </WhenMemberLoaded>
  );
});

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  card: { gap: spacing.large, paddingVertical: spacing.larger },
  // Separates the small button from the large ones.
  photo: { marginBottom: spacing.base },
}));

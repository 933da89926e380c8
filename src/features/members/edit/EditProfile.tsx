import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import {
  testBiographyInput,
  testCityInput,
  testCountryInput,
  testDreamWineInput,
  testEditProfileScrollview,
  testFavoriteRegionInput,
  testProvinceInput,
} from '@/constants/testIds';
import { Avatar } from '@/design-system/avatars/Avatar';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { MultilineTextInput } from '@/design-system/editor/MultilineTextInput';
import { DropDown } from '@/design-system/forms/DropDown';
import { formStyles } from '@/design-system/forms/formStyles';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';
import { useTextDraft } from '@/design-system/forms/useTextDraft';
import { scaleIconSize } from '@/design-system/icons/iconSizes';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import type { OwnProfile } from '@/store/members/defaultProfile';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectIsEmailValid, selectMyProfile } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import { NameLocationUserSince } from '../profile/NameLocationUserSince';
import { PHOTO_SIZE } from '../profile/Profile';
import { getDefaultValues, type ProfileField, type ProfileFormValues } from './getDefaultValues';
import { ResendEmailVerification } from './ResendEmailVerification';
import { useCountryInput } from './useCountryInput';
import { useSaveProfile } from './useSaveProfile';

const messages = defineMessages({
  location: { defaultMessage: 'Location', id: 'rvirM238' },
  country: { defaultMessage: 'Country', id: 'vONi+OMg' },
  searchCountries: { defaultMessage: 'Search by Country', id: 'countryFilterPlaceholder' },
  province: { defaultMessage: 'State/Province', id: 'ZZUA38QH' },
  city: { defaultMessage: 'City', id: 'TE4fISco' },
  favorites: { defaultMessage: 'Favorites', id: 'SMrXWcGN' },
  favoriteRegion: { defaultMessage: 'Favorite Region', id: 'AUPsjN4z' },
  dreamWine: { defaultMessage: 'Dream Wine', id: 'VIy79qUQ' },
  about: { defaultMessage: 'About', id: 'g5pX+amk' },
  biography: { defaultMessage: 'My Biography', id: 'lL7m2DgV' },
  save: { defaultMessage: 'Save', id: 'jvo0vs3n' },
});

const leaveTexts = defineMessages({
  title: { defaultMessage: 'Finish Editing Your Profile?', id: 'QM0mAhyL' },
  description: { defaultMessage: 'If you leave, then changes to your profile will not be saved.', id: '48dw24/V' },
});

export const EditProfile = withConfirmationModal(function EditProfile() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const profile = useAppSelector(selectMyProfile);
  const isEmailValid = useAppSelector(selectIsEmailValid);
  const goBack = useGoBack();
  const savedDraft = useSavedDraft<Partial<ProfileFormValues>>('profile', profile.iUser ?? 0);
  const draft = useTextDraft(getDefaultValues(profile), savedDraft);
  const { status, save } = useSaveProfile({ draft: savedDraft, showErrors: draft.showErrors, leave: goBack });
  const leave = useConfirmLeaving({
    texts: leaveTexts,
    hasDraft: () => draft.isDirty,
    status,
    discard: savedDraft.discard,
    leave: goBack,
  });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: leave } });

  // All texts are saved together: old ones would overwrite changes made elsewhere.
  useEffect(() => void dispatch(fetchMyProfileThunk()), [dispatch]);

  return (
    <WhenMemberLoaded>
      {isEmailValid ? (
        <ScrollableStickyForm
          buttonText={formatMessage(messages.save)}
          disabled={draft.isRejected}
          onSubmit={() => void save(draft.values)}
          scrollViewContentStyle={formStyles.screenContainer}
          status={status}
          testID={testEditProfileScrollview}
        >
          <View style={formStyles.formContainer}>
            <Identity profile={profile} />
            <Fields draft={draft} />
          </View>
        </ScrollableStickyForm>
      ) : (
        <ResendEmailVerification />
      )}
    </WhenMemberLoaded>
  );
});

function Identity({ profile }: { profile: OwnProfile }) {
  const styles = getStyles(useCustomTheme());
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { Name, ProfilePhotoUrl, City, Province, Country, SignedUp } = profile;

  const editPhoto = () => {
    track(EVENTS.PRESS_EDIT_PROFILE_IMAGE, {
      action: ACTIONS.PRESS,
      entity: ENTITY.BUTTON,
      category: CATEGORIES.MY_PROFILE,
      screen_name: ROUTES.EDIT_PROFILE,
    });
    openRoute(ROUTES.CHANGE_PROFILE_IMAGE);
  };

  return (
    <Card style={styles.identity}>
      <Avatar
        actionIcon="NotePencil"
        imageSrc={ProfilePhotoUrl ?? undefined}
        key={ProfilePhotoUrl}
        name={Name}
        onPressAction={editPhoto}
        size={scaleIconSize(PHOTO_SIZE)}
      />
      <NameLocationUserSince
        city={City}
        country={Country}
        isPublic
        name={Name}
        province={Province}
        signedUp={SignedUp ?? ''}
        style={styles.centred}
        textAlign="center"
      />
    </Card>
  );
}

type FieldsProps = { draft: ReturnType<typeof useTextDraft<ProfileField>> };

function Fields({ draft }: FieldsProps) {
  const { formatMessage } = useIntl();
  const { options, analyticsMeta } = useCountryInput(ROUTES.EDIT_PROFILE, CATEGORIES.MY_PROFILE);
  const { values, errors, change } = draft;
  const line = (field: ProfileField) => ({
    errorText: errors[field],
    field,
    onChange: change(field),
    value: values[field],
  });
  return (
    <>
      <Card style={formStyles.section}>
        <CardTitle title={formatMessage(messages.location)} />
        <DropDown
          addNew={false}
          analyticsMeta={analyticsMeta}
          error={errors.country}
          label={formatMessage(messages.country)}
          options={options}
          selectSheetPlaceholder={formatMessage(messages.searchCountries)}
          selectSheetType="SelectListAndTextInput"
          setValue={change('country')}
          testID={testCountryInput}
          title={formatMessage(messages.country)}
          value={values.country}
        />
        <Line {...line('province')} testID={testProvinceInput} title={formatMessage(messages.province)} />
        <Line {...line('city')} testID={testCityInput} title={formatMessage(messages.city)} />
      </Card>
      <Card style={formStyles.section}>
        <CardTitle title={formatMessage(messages.favorites)} />
        <Line
          {...line('favoriteRegion')}
          testID={testFavoriteRegionInput}
          title={formatMessage(messages.favoriteRegion)}
        />
        <Line {...line('dreamWine')} testID={testDreamWineInput} title={formatMessage(messages.dreamWine)} />
      </Card>
      <Card style={formStyles.section}>
        <CardTitle title={formatMessage(messages.about)} />
        <MultilineTextInput
          analyticsMeta={{ category: CATEGORIES.MY_PROFILE, label: 'biography' }}
          error={{ message: errors.biography }}
          label={formatMessage(messages.biography)}
          onChangeText={change('biography')}
          testID={testBiographyInput}
          value={values.biography}
        />
      </Card>
    </>
  );
}

type LineProps = {
  field: ProfileField;
  testID: string;
  title: string;
  value: string;
  errorText?: string;
  onChange: (text: string) => void;
};

function Line({ field, testID, title, value, errorText, onChange }: LineProps) {
  const routeName = useAppPathName();
  return (
    <InputWithLabel
      // A refetched profile can change the text at any time.
      alwaysPassByValue
      analyticsMeta={{ category: CATEGORIES.MY_PROFILE, label: field, currentText: value, screen_name: routeName }}
      autoFocus={false}
      errorText={errorText}
      multiline={false}
      onChangeText={onChange}
      testID={testID}
      title={title}
      value={value}
    />
  );
}

const getStyles = themed(({ spacing }) => ({
  identity: { alignItems: 'center', gap: spacing.large },
  centred: { alignItems: 'center' },
}));

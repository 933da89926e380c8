import { useCallback } from 'react';
import { useIntl } from 'react-intl';

import { fetchPrivacySettings } from '@/api/settings';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { fetchMyProfileThunk, updatePrivacySettingsThunk } from '@/store/members/profileThunks';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { useFetch } from '@/store/useFetch';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import { useSaveSettings } from '../useSaveSettings';
import { PrivacySettingsForm } from './PrivacySettingsForm';
import { getStartValues, toPrivacySettings, type PrivacyValues } from './privacyValues';

const messages = defineMessages({
  notFetched: { defaultMessage: 'Unable to Retrieve Privacy Settings', id: 'f7vf8nlY' },
  saved: { defaultMessage: 'Successfully updated privacy settings.', id: '/GAG0BM4' },
  failed: { defaultMessage: 'There was an error saving.', id: 'j7hT9PsY' },
});

export const PrivacySettingsScreen = () => (
  <WhenMemberLoaded>
    <PrivacySettings />
  </WhenMemberLoaded>
);

function PrivacySettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { Browseable } = useAppSelector(selectMyProfile);
  const load = useCallback(() => {
    // The level of the cellar is only in the profile. Saving an old one could open a cellar that was closed elsewhere.
    void dispatch(fetchMyProfileThunk());
    return fetchPrivacySettings();
  }, [dispatch]);
  const { data, isLoading, retry } = useFetch(load);
  const draft = useSavedDraft<Partial<PrivacyValues>>('privacySettings', 0);
  const { isSaving, save } = useSaveSettings({ texts: messages, draft });
  if (isLoading) return <LoadingSpinner />;
  // No form with default values: saving them could open a private cellar to others.
  if (!data) return <FailedLoad onRetry={retry} title={formatMessage(messages.notFetched)} />;
  return (
    <PrivacySettingsForm
      draft={draft}
      defaultValues={getStartValues(data, Browseable)}
      isSaving={isSaving}
      onSubmit={(values) => void save(() => dispatch(updatePrivacySettingsThunk(toPrivacySettings(values))).unwrap())}
    />
  );
}

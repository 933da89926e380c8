import { useIntl } from 'react-intl';

import { fetchPrivacySettings } from '@/api/settings';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { useKeptDraft } from '@/store/drafts/useKeptDraft';
import { updatePrivacySettingsThunk } from '@/store/members/profileThunks';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { useFetch } from '@/store/useFetch';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberKnown } from '@/widgets/members/WhenMemberKnown';

import { useSaveSettings } from '../useSaveSettings';
import { PrivacySettingsForm } from './PrivacySettingsForm';
import { getStartValues, toPrivacySettings, type PrivacyValues } from './privacyValues';

const messages = defineMessages({
  notFetched: { defaultMessage: 'Unable to Retrieve Privacy Settings', id: 'f7vf8nlY' },
  saved: { defaultMessage: 'Successfully updated privacy settings.', id: '/GAG0BM4' },
  failed: { defaultMessage: 'There was an error saving.', id: 'j7hT9PsY' },
});

export const PrivacySettingsScreen = () => (
  <WhenMemberKnown>
    <PrivacySettings />
  </WhenMemberKnown>
);

function PrivacySettings() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { Browseable } = useAppSelector(selectMyProfile);
  const { data, isLoading, retry } = useFetch(fetchPrivacySettings);
  const draft = useKeptDraft<Partial<PrivacyValues>>('privacySettings', 0);
  const { isSaving, save } = useSaveSettings({ texts: messages, draft });
  if (isLoading) return <LoadingOnTop />;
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

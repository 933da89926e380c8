import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';

import { fetchPrivacySettings } from '@/api/settings';
import { Loading } from '@/design-system/scaffolding/Loading';
import { updatePrivacySettingsThunk } from '@/store/members/profileThunks';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { useAnswer } from '@/store/useAnswer';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberKnown } from '@/widgets/members/WhenMemberKnown';

import { useSaveSettings } from '../useSaveSettings';
import { PrivacySettingsForm } from './PrivacySettingsForm';
import { DEFAULT_VALUES, getStartValues, toPrivacySettings } from './privacyValues';

const messages = defineMessages({
  notFetched: {
    defaultMessage:
      'Sorry, there was an error fetching your current settings. We have provided defaults that may not reflect the current value.',
    id: 'I96ZmVjJ',
  },
  saved: { defaultMessage: 'Successfully updated privacy settings.', id: '/GAG0BM4' },
  failed: { defaultMessage: 'There was an error saving.', id: 'j7hT9PsY' },
});

/** Who may see what of the member. */
export const PrivacySettingsScreen = () => (
  <WhenMemberKnown>
    <PrivacySettings />
  </WhenMemberKnown>
);

function PrivacySettings() {
  const dispatch = useAppDispatch();
  const { Browseable } = useAppSelector(selectMyProfile);
  const { isLoading, answer } = useFetchedSettings();
  const { isSaving, save } = useSaveSettings(messages);
  if (isLoading) return <Loading />;
  return (
    <PrivacySettingsForm
      defaultValues={answer ? getStartValues(answer, Browseable) : DEFAULT_VALUES}
      isSaving={isSaving}
      onSubmit={(values) => void save(() => dispatch(updatePrivacySettingsThunk(toPrivacySettings(values))).unwrap())}
    />
  );
}

/** Without an answer the member is told. */
function useFetchedSettings() {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const { answer, isLoading, hasFailed } = useAnswer(fetchPrivacySettings);

  const tellOfFailure = useEffectEvent(() =>
    sendMessage({ type: 'error', position: 'top', message: formatMessage(messages.notFetched) }),
  );
  useEffect(() => {
    if (hasFailed) tellOfFailure();
  }, [hasFailed]);

  return { answer, isLoading };
}

import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';

import type { PrivacySettingsResponse } from '@/api/records/settings';
import { fetchPrivacySettings } from '@/api/settings';
import { Loading } from '@/design-system/scaffolding/Loading';
import { updatePrivacySettingsThunk } from '@/store/members/profileThunks';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberKnown } from '@/widgets/members/WhenMemberKnown';

import { useSaveSettings } from '../useSaveSettings';
import { PrivacySettingsForm } from './PrivacySettingsForm';
import { DEFAULT_VALUES, getStartValues, isPrivacyAnswer, toPrivacySettings } from './privacyValues';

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

/** Loaded once. Without an answer the member is told. */
function useFetchedSettings() {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const [settings, setSettings] = useState<{ isLoading: boolean; answer?: Partial<PrivacySettingsResponse> }>({
    isLoading: true,
  });

  const tellOfFailure = useEffectEvent(() =>
    sendMessage({ type: 'error', position: 'top', message: formatMessage(messages.notFetched) }),
  );

  useEffect(() => {
    let isOpen = true;
    const load = async () => {
      const answer = await fetchPrivacySettings().catch(() => undefined);
      if (!isOpen) return;
      const isTold = isPrivacyAnswer(answer);
      if (!isTold) tellOfFailure();
      setSettings({ isLoading: false, answer: isTold ? answer : undefined });
    };
    void load();
    return () => {
      isOpen = false;
    };
  }, []);

  return settings;
}

import { Alert } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/constants/analytics';
import { getDeviceInfo } from '@/platform/deviceInfo';
import { mailComposer } from '@/platform/mailComposer';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { contactMeta } from './contactMeta';
import { writeMailBody } from './writeMailBody';

const messages = defineMessages({ notAvailable: { defaultMessage: 'Mail not available', id: '5VR/bChC' } });

export function useComposeMail() {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { iUser } = useAppSelector(selectMyProfile);

  return async (recipient: string, subject: string) => {
    track(EVENTS.PRESS_COMPOSE_EMAIL, { ...contactMeta, email: recipient, subject });
    const body = writeMailBody(await getDeviceInfo(), iUser);
    if (!(await mailComposer.isAvailable())) return Alert.alert(formatMessage(messages.notAvailable));
    await mailComposer.compose({ recipient, subject, body });
  };
}

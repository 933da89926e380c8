import { useIntl } from 'react-intl';

import { FooterButton } from '@/design-system/sheets/footers/FooterButton';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ submit: { defaultMessage: 'Submit', id: 'wSZR47Y5' } });

type SubmitButtonProps = { isSubmitting: boolean; onPress: () => void };

export function SubmitButton({ isSubmitting, onPress }: SubmitButtonProps) {
  const { formatMessage } = useIntl();
  return <FooterButton label={formatMessage(messages.submit)} loading={isSubmitting} onPress={onPress} />;
}

import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { Button, type ButtonProps } from './Button';

const messages = defineMessages({ seeMore: { defaultMessage: 'See More', id: '/UZYap3M' } });

type CaretRightButtonProps = Pick<ButtonProps, 'onPress'> & { text?: string };

export function CaretRightButton({ text, onPress }: CaretRightButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <Button
      hitSlop={16}
      icon="CaretRight"
      iconPosition="right"
      iconSize={16}
      label={text || formatMessage(messages.seeMore)}
      mode="text"
      onPress={onPress}
    />
  );
}

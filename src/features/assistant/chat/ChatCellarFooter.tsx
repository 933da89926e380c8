import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, View, type TextInput as NativeTextInput } from 'react-native';

import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { testActionSearchWineCardButton } from '@/constants/testIds';
import { getIconButtonSize } from '@/design-system/icons/iconSizes';
import { TextInput } from '@/design-system/inputs/TextInput';
import { IconButton } from '@/design-system/pressables/IconButton';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { browserProps } from '@/platform/browser/browserProps';
import { defineMessages } from '@/utils/defineMessages';

import type { ConversationStarter } from './conversationStarters';
import { ConversationStarters } from './ConversationStarters';
import { SoftInputBufferInsets } from './SoftInputBufferInsets';

const messages = defineMessages({
  placeholder: { defaultMessage: 'Enter a question or prompt...', id: 'e+ENzctn' },
});

const SEND_LABEL = 'Send message';

const SEND_SIZE = 16;

type ChatCellarFooterProps = {
  hasStarters: boolean;
  /** The assistant is thinking. The member can type, but not send. */
  isLoading: boolean;
  /** Resolves to false if the assistant didn't answer. */
  onPressSend: (prompt: string) => Promise<boolean>;
};

export function ChatCellarFooter({ hasStarters, isLoading, onPressSend }: ChatCellarFooterProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const inset = useColumnInset();
  const { formatMessage } = useIntl();
  const input = useRef<NativeTextInput>(null);
  const [text, setText] = useState('');
  const canSend = !!text && !isLoading;

  const send = async (prompt: string) => {
    setText('');
    const isAnswered = await onPressSend(prompt);
    // Restores the prompt, unless the member has begun another one.
    if (!isAnswered) setText((current) => current || prompt);
  };
  const sendText = () => {
    if (canSend) void send(text);
  };

  const start = ({ title, autoFill }: ConversationStarter) => {
    if (autoFill) {
      setText(autoFill);
      input.current?.focus();
    } else {
      Keyboard.dismiss();
      void send(title);
    }
  };

  const sendButton = (
    <IconButton
      accessibilityLabel={SEND_LABEL}
      color={colors.white}
      contained
      name="ArrowUpBold"
      onPress={() => {
        Keyboard.dismiss();
        sendText();
      }}
      pressedStyle={styles.pressed}
      size={SEND_SIZE}
      style={styles.send}
      testID={testActionSearchWineCardButton}
    />
  );

  return (
    <View style={styles.footer}>
      {hasStarters && <ConversationStarters onPress={start} />}
      <View style={[styles.inputRow, inset]}>
        <TextInput
          // Browsers only: members expect Enter to send there. On phones the return key does nothing.
          {...browserProps({ onSubmitEditing: sendText })}
          accessibilityLabel={formatMessage(messages.placeholder)}
          alwaysPassByValue
          analyticsMeta={{ screen_name: ROUTES.CELLAR_CHAT }}
          autoCorrect
          autoFocus
          blurOnSubmit={false}
          keyboardAccessory={null}
          onChangeText={setText}
          placeholder={formatMessage(messages.placeholder)}
          ref={input}
          right={canSend && sendButton}
          style={text ? styles.filled : styles.empty}
          value={text}
        />
      </View>
      <SoftInputBufferInsets />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  footer: { backgroundColor: colors.white },
  inputRow: {
    borderTopColor: colors.gray[200],
    borderTopWidth: spacing.hairline,
    paddingVertical: spacing.baseAndAHalf,
  },
  empty: { backgroundColor: colors.gray[50], borderColor: colors.border },
  filled: {
    backgroundColor: 'transparent',
    borderColor: colors.gray[400],
    // Keeps the text off the button.
    paddingRight: spacing.large + getIconButtonSize(SEND_SIZE) + spacing.base,
  },
  send: { backgroundColor: colors.primary, borderColor: colors.primary, borderRadius: MAX_BORDER_RADIUS },
  pressed: { backgroundColor: colors.rose[900] },
}));

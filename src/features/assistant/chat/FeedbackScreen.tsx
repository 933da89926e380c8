import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, type TextInput } from 'react-native';

import { Screen } from '@/analytics/Screen';
import type { ChatMessage } from '@/api/records/assistant';
import { ROUTES } from '@/constants/routes';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useClaimedProps, useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useGoBack } from '@/navigation/opening/useGoBack';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { json, optional, text, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { sendCellarAgentFeedbackThunk } from '@/store/assistant/assistantThunks';
import { useAppDispatch } from '@/store/store';
import { readId } from '@/utils/parsing/readValue';
import { defineMessages } from '@/utils/defineMessages';

import { FeedbackInputControls } from '../rating/FeedbackInputControls';
import { SubmitButton } from '../rating/SubmitButton';
import type { Thumb } from '../rating/useFeedbackRef';
import { useRating } from '../rating/useRating';

const messages = defineMessages({ title: { defaultMessage: 'Your Feedback', id: 'SJ8VyCfr' } });

const THUMBS: Partial<Record<string, Thumb>> = { 0: 'down', 1: 'up' };

const routeParams = {
  thumbs: text,
  iAgentConversation: text,
  /** Key of the stored prompt and history, which are private and too long for the URL. */
  propsStoreId: optional(text),
  // Fallbacks for missing stored props.
  prompt: withDefault(text, ''),
  history: withDefault(json<ChatMessage[]>(Array.isArray), []),
};

function ChatFeedback({ thumbs, iAgentConversation, propsStoreId, prompt, history }: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const { claimChatFeedbackProps } = useNonSerializablePropsContext();
  const rated = useClaimedProps(claimChatFeedbackProps, propsStoreId) ?? { prompt, history };
  const conversation = { ...rated, iAgentConversation: readId(iAgentConversation) ?? null };
  const input = useRef<TextInput>(null);
  const title = formatMessage(messages.title);
  useScreenTitle(title);

  const { controls, pressThumb, submit } = useRating(
    (rating) => dispatch(sendCellarAgentFeedbackThunk({ ...conversation, ...rating })).unwrap(),
    THUMBS[thumbs],
  );
  const choose = (thumb: Thumb) => {
    if (pressThumb(thumb)) input.current?.focus();
    else Keyboard.dismiss();
  };

  return (
    <Screen route={ROUTES.FEEDBACK}>
      <KeyboardDismiss style={styles.sheet}>
        <BottomSheetScreenHeader onPressClose={goBack} title={title} />
        <SheetScrollView contentContainerStyle={styles.content}>
          <FeedbackInputControls
            {...controls}
            onPressThumbsDown={() => choose('down')}
            onPressThumbsUp={() => choose('up')}
            ref={input}
            shouldAlwaysShowInput
          />
        </SheetScrollView>
        <SubmitButton isSubmitting={controls.isSubmitting} onPress={() => void submit()} />
      </KeyboardDismiss>
    </Screen>
  );
}

/** Rates the assistant's answers about the collection. */
export const FeedbackScreen = withRouteParams(routeParams, ChatFeedback);

const getStyles = themed(({ colors, spacing }) => ({
  sheet: { backgroundColor: colors.surface, flex: 1 },
  content: { padding: spacing.large },
}));

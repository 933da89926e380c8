import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { sendCellarAgentPrompt } from '@/api/assistant';
import { getSessionId } from '@/api/client/apiClient';
import type { ChatMessage } from '@/api/records/assistant';
import { ACTIONS, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { crashReporter } from '@/platform/reports/crashReporter';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { describeError } from '@/utils/describeError';

import { getPromptType } from './conversationStarters';

const FAILURE_NOTICE =
  'Please try again. An error has occurred. Our team has been notified, and we are working to resolve it.';

/** The messages since the chat opened. The service identifies the conversation by the id in its first response. */
export function useConversation() {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { sendMessage } = useSnackbar();
  const [messages, setMessages] = useState<readonly ChatMessage[]>([]);
  const [isWaiting, setIsWaiting] = useState(false);
  // A ref, because `isWaiting` only changes with the next render.
  const isAsking = useRef(false);
  const iAgentConversation = messages.find(({ author }) => author === 'assistant')?.iAgentConversation;

  const add = (message: Omit<ChatMessage, 'timestamp'>) =>
    setMessages((earlier) => [...earlier, { ...message, timestamp: new Date().toISOString() }]);

  /** Ignores a prompt while another one is in flight. Resolves to false if the assistant didn't answer. */
  const ask = async (prompt: string) => {
    if (isAsking.current) return true;
    isAsking.current = true;
    const session = getSessionId();
    // Another member may have signed in while the request was in flight.
    const hasSessionChanged = () => getSessionId() !== session;
    setIsWaiting(true);
    add({ text: prompt, author: 'user' });
    track(EVENTS.INFERENCE_REQUESTED, {
      prompt,
      screen_name: ROUTES.CELLAR_CHAT,
      action: ACTIONS.REQUEST,
      promptType: getPromptType(prompt),
    });
    let isAnswered = false;
    try {
      const answer = await sendCellarAgentPrompt({ prompt, iAgentConversation });
      isAnswered = !!answer.text;
      if (isAnswered && !hasSessionChanged()) {
        add({ text: answer.text, author: 'assistant', iAgentConversation: answer.iAgentConversation });
        track(EVENTS.INFERENCE_GENERATED, { screen_name: ROUTES.CELLAR_CHAT });
      }
    } catch (error) {
      if (!hasSessionChanged()) {
        add({ text: FAILURE_NOTICE, author: 'front-end' });
        // The error's own message, such as "Network Error", means nothing to members.
        sendMessage({ type: 'error', position: 'top', message: formatMessage(snackbarMessages.generalError) });
        crashReporter.report('sendCellarAgentPrompt error', JSON.stringify(describeError(error)));
      }
    }
    isAsking.current = false;
    setIsWaiting(false);
    return isAnswered;
  };

  return { messages, iAgentConversation, isWaiting, ask };
}

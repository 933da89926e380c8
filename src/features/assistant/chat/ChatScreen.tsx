import { useEffect, useEffectEvent, useRef } from 'react';
import { useWindowDimensions, View, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Screen } from '@/analytics/Screen';
import { useCellarSummaryAnalytics } from '@/analytics/useCellarSummaryAnalytics';
import { ROUTES } from '@/constants/routes';
import { useClipboard } from '@/design-system/clipboard/useClipboard';
import { readMarkdown } from '@/design-system/markdown/readMarkdown';
import { ScrollableSticky } from '@/design-system/scaffolding/ScrollableSticky';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { announce } from '@/design-system/text/announce';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useReduceMotion } from '@/platform/reduceMotion';
import { softKeyboard } from '@/platform/softKeyboard';
import { selectConversationsWithRecentFeedback } from '@/store/assistant/aiSlice';
import { useAppSelector } from '@/store/store';

import { DotDotDotAnimation } from '../DotDotDotAnimation';
import { InsightsHeader } from '../InsightsHeader';
import { ChatCellarFooter } from './ChatCellarFooter';
import { Message } from './Message';
import { TinyThumbsUpDownButtons } from './TinyThumbsUpDownButtons';
import { toMarkdown } from './toMarkdown';
import { useConversation } from './useConversation';

/** Scrolls again while the starters and the keyboard disappear, which moves the message. */
const SCROLLS_MS = [0, 500, 1000];

const DOTS_SIZE = 50;

function ChatChannel() {
  const theme = useCustomTheme();
  const { background, primary, white } = theme.colors;
  const styles = getStyles(theme);
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { paddingHorizontal } = useColumnInset();
  const openRoute = useOpenRoute();
  const { onPressCopy } = useClipboard();
  const { storeChatFeedbackProps } = useNonSerializablePropsContext();
  const isFocused = useIsScreenFocused();
  const scrollView = useRef<ScrollView>(null);
  const animated = !useReduceMotion();
  const { messages, iAgentConversation, isWaiting, ask } = useConversation();
  const ratedConversations = useAppSelector(selectConversationsWithRecentFeedback);
  const canRate = iAgentConversation !== undefined && !ratedConversations.includes(iAgentConversation);

  const latest = messages.at(-1);
  const announceAnswer = useEffectEvent(() => {
    if (latest?.author === 'assistant' && isFocused) {
      announce({ message: readMarkdown(toMarkdown(latest.text)), queue: true });
    }
  });
  useEffect(() => announceAnswer(), [latest]);

  const send = (prompt: string) => {
    for (const delay of SCROLLS_MS) setTimeout(() => scrollView.current?.scrollToEnd({ animated }), delay);
    return ask(prompt);
  };

  const findLatest = (author: 'assistant' | 'user') => messages.findLast((message) => message.author === author)?.text;

  const rate = (thumbs: '0' | '1') =>
    openRoute(ROUTES.FEEDBACK, {
      thumbs,
      iAgentConversation: String(iAgentConversation),
      propsStoreId: storeChatFeedbackProps(
        thumbs === '1'
          ? { prompt: findLatest('user') ?? '', history: messages }
          : { prompt: latest?.text ?? '', history: [] },
      ),
    });

  // Aligned with the input. On wide screens the column is already inset by `edge`.
  const edge = Math.max(0, (width - RESPONSIVE_CONTENT_MAX_WIDTH) / 2);

  const renderConversation = () => (
    <View style={[styles.conversation, { paddingHorizontal: paddingHorizontal - edge }]}>
      {messages.map((message, index) => (
        <Message key={index} {...message} />
      ))}
      {isWaiting && <DotDotDotAnimation primaryColor={primary} size={DOTS_SIZE} style={styles.dots} />}
      {canRate && (
        <TinyThumbsUpDownButtons
          onPressCopy={() => void onPressCopy({ text: findLatest('assistant') })}
          onPressThumbsDown={() => rate('0')}
          onPressThumbsUp={() => rate('1')}
        />
      )}
    </View>
  );

  const hasStarted = messages.length > 0;
  return (
    <ScrollableSticky
      renderFooter={() => <ChatCellarFooter hasStarters={!hasStarted} isLoading={isWaiting} onPressSend={send} />}
      renderHeader={() => <InsightsHeader style={{ paddingTop: top + theme.spacing.base }} />}
      renderMiddle={renderConversation}
      scrollViewContentStyle={[styles.content, { backgroundColor: hasStarted ? white : background }]}
      scrollViewProps={{ keyboardDismissMode: softKeyboard.dismissMode, ref: scrollView }}
      shouldFooterStickToKeyboard
    />
  );
}

/** A conversation with the assistant about the member's collection. It ends when the screen closes. */
export function ChatScreen() {
  const analyticsMeta = useCellarSummaryAnalytics();
  return (
    <Screen analyticsMeta={analyticsMeta} route={ROUTES.CELLAR_CHAT}>
      <ChatChannel />
    </Screen>
  );
}

const getStyles = themed(({ spacing }) => ({
  content: { flexGrow: 1 },
  conversation: { gap: spacing.large, paddingBottom: 5 * spacing.largest, paddingTop: spacing.large },
  dots: { alignSelf: 'flex-start' },
}));

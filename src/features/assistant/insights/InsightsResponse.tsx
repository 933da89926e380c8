import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { MarkdownText } from '@/design-system/markdown/MarkdownText';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { isServicePicture } from '@/platform/imageUrls';
import { useAppSelector } from '@/store/store';
import { selectInsightsResponse, selectIsLoadingInsights } from '@/store/assistant/aiSlice';
import { defineMessages } from '@/utils/defineMessages';

import { BubbleResponse } from '../BubbleResponse';
import { DotDotDotAnimation } from '../DotDotDotAnimation';

const messages = defineMessages({ reset: { defaultMessage: 'Reset Options', id: 'xZ46og0f' } });

const SCROLL_DELAY_MS = 50;

type InsightsResponseProps = {
  error: string;
  onReset: () => void;
  scrollToBottom: () => void;
};

export function InsightsResponse({ error, onReset, scrollToBottom }: InsightsResponseProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const isLoading = useAppSelector(selectIsLoadingInsights);
  const response = useAppSelector(selectInsightsResponse);

  const showError = useEffectEvent(() => (error ? setTimeout(scrollToBottom, SCROLL_DELAY_MS) : undefined));
  useEffect(() => {
    const timer = showError();
    return () => clearTimeout(timer);
  }, [error]);

  if (!isLoading && !response && !error) return null;
  const isHeading = response.trimStart().startsWith('#');
  return (
    <>
      <View style={styles.answer}>
        <QuorvelIcon
          name="Sparkle"
          size={20}
          style={!isLoading && (isHeading ? styles.besideHeading : styles.besideText)}
        />
        {isLoading ? (
          <DotDotDotAnimation />
        ) : (
          <MarkdownText
            canLoadPicture={isServicePicture}
            onPressLinkAnalyticsMeta={{ screen_name: ROUTES.INSIGHTS }}
            style={styles.text}
          >
            {response || error}
          </MarkdownText>
        )}
      </View>
      {!isLoading && !!error && <BubbleResponse onPress={onReset} title={formatMessage(messages.reset)} />}
    </>
  );
}

const getStyles = themed(({ spacing }) => ({
  answer: { flexDirection: 'row', gap: spacing.base },
  text: { flex: 1 },
  // Aligns the icon with the first line, which has a margin above it.
  besideText: { marginTop: spacing.base },
  besideHeading: { marginTop: spacing.largest },
}));

import { memo } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { ChatMessage } from '@/api/records/assistant';
import { ACTIONS, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { MarkdownText } from '@/design-system/markdown/MarkdownText';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { useLinking } from '@/navigation/webPages/useLinking';
import { isServicePicture } from '@/platform/imageUrls';
import { isOpenableLink } from '@/utils/links';

import { BubbleResponse } from '../BubbleResponse';
import { toMarkdown } from './toMarkdown';

/** Memoized: in a long conversation only the new message renders. */
export const Message = memo(function Message({ author, text }: Pick<ChatMessage, 'author' | 'text'>) {
  const theme = useCustomTheme();
  const { track } = useMixpanel();
  const { openUrl } = useLinking();
  const { navigateToWineDetails } = useNavigateToWineDetails();

  const followLink = (target: string) => {
    if (/^\d+$/.test(target)) {
      navigateToWineDetails({ iWine: Number(target) });
      track(EVENTS.PRESS_WINE_NAME_LINK, {
        iWine: target,
        action: ACTIONS.PRESS,
        entity: ENTITY.WINE_NAME_LINK,
        screen_name: ROUTES.CELLAR_CHAT,
      });
    } else if (isOpenableLink(target)) void openUrl(target);
  };

  if (author === 'user') {
    return <BubbleResponse color={theme.colors.gray[900]} style={getStyles(theme).own} title={text} />;
  }
  return (
    <MarkdownText canLoadPicture={isServicePicture} onPressLink={followLink}>
      {toMarkdown(text)}
    </MarkdownText>
  );
});

const getStyles = themed(({ colors }) => ({
  own: { alignSelf: 'flex-end', backgroundColor: colors.gray[50], borderColor: colors.gray[100], maxWidth: '85%' },
}));

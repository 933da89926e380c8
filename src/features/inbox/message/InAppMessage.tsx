import { useMemo } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, View } from 'react-native';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { MarkdownBlocks } from '@/design-system/markdown/MarkdownBlocks';
import { MarkdownContext } from '@/design-system/markdown/MarkdownContext';
import { getBodyStyle } from '@/design-system/markdown/markdownStyles';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { resolveAppPath } from '@/navigation/links/resolveAppPath';
import { useOpenLink } from '@/navigation/links/useOpenLink';
import { optional, text } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useLinking } from '@/navigation/webPages/useLinking';
import { getRoutePath, isAppLink } from '@/platform/linkKinds';
import { defineMessages } from '@/utils/defineMessages';
import { isOpenableLink } from '@/utils/links';

import { readHtml } from './readHtml';

const messages = defineMessages({
  empty: { defaultMessage: 'This message is empty.', id: 'emj02+Np' },
});

/** The body of one message. */
export const InAppMessage = withRouteParams({ html: optional(text) }, function InAppMessage({ html = '' }) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const { height } = useTabBarVisibility();
  const { openUrl } = useLinking();
  const openLink = useOpenLink();
  const inset = useColumnInset();
  const blocks = useMemo(() => readHtml(html), [html]);
  const settings = {
    bodyStyle: getBodyStyle('bodyMedium'),
    canLoadPicture: isOpenableLink,
    pressLink(target: string) {
      const path = isAppLink(target) && getRoutePath(target);
      if (path && resolveAppPath(path)) openLink(path);
      else void openUrl(target);
    },
  };
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: height }} style={styles.screen}>
      {blocks.length ? (
        <View style={[styles.body, inset]}>
          <MarkdownContext value={settings}>
            <MarkdownBlocks tokens={blocks} />
          </MarkdownContext>
        </View>
      ) : (
        <EmptyScreen icon="Bell" title={formatMessage(messages.empty)} />
      )}
    </ScrollView>
  );
});

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  body: { padding: spacing.large },
}));

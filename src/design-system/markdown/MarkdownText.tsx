import { lexer } from 'marked';
import { useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';

import type { TextVariant } from '../theme/typography';
import { MarkdownBlocks } from './MarkdownBlocks';
import { MarkdownContext } from './MarkdownContext';
import { getBodyStyle } from './markdownStyles';
import { useMarkdownLink } from './useMarkdownLink';

type MarkdownTextProps = {
  /** The text's source. */
  children?: string;
  /** The font of the body; headings keep their own. */
  variant?: TextVariant;
  /** Receives the target of a pressed link, which otherwise opens outside the app. */
  onPressLink?: (target: string) => void;
  onPressLinkAnalyticsMeta?: AnalyticsMeta;
  style?: StyleProp<ViewStyle>;
};

export function MarkdownText({
  children = '',
  variant = 'bodyMedium',
  onPressLink,
  onPressLinkAnalyticsMeta,
  style,
}: MarkdownTextProps) {
  const tokens = useMemo(() => lexer(children), [children]);
  const openLink = useMarkdownLink(onPressLinkAnalyticsMeta);
  const shared = {
    bodyStyle: getBodyStyle(variant),
    pressLink: (target: string) => (onPressLink ? onPressLink(target) : void openLink(target)),
  };
  return (
    <MarkdownContext.Provider value={shared}>
      <View style={style}>
        <MarkdownBlocks tokens={tokens} />
      </View>
    </MarkdownContext.Provider>
  );
}

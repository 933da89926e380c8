import { useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { isOpenableLink } from '@/utils/links';

import type { TextVariant } from '../theme/typography';
import { MarkdownBlocks } from './MarkdownBlocks';
import { MarkdownContext } from './MarkdownContext';
import { getBodyStyle } from './markdownStyles';
import { parseMarkdown } from './parseMarkdown';
import { useMarkdownLink } from './useMarkdownLink';

type MarkdownTextProps = {
  children?: string;
  /** The font of the body; headings keep their own. */
  variant?: TextVariant;
  /** Receives the target of a pressed link, instead of opening it outside the app. */
  onPressLink?: (target: string) => void;
  onPressLinkAnalyticsMeta?: AnalyticsMeta;
  /** Whether to load an image; otherwise its description is shown. By default all with an openable URL are loaded. */
  canLoadPicture?: (url: string) => boolean;
  style?: StyleProp<ViewStyle>;
};

export function MarkdownText({
  children = '',
  variant = 'bodyMedium',
  onPressLink,
  onPressLinkAnalyticsMeta,
  canLoadPicture = isOpenableLink,
  style,
}: MarkdownTextProps) {
  const tokens = useMemo(() => parseMarkdown(children), [children]);
  const openLink = useMarkdownLink(onPressLinkAnalyticsMeta);
  const shared = {
    bodyStyle: getBodyStyle(variant),
    canLoadPicture,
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

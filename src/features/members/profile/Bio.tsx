import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions } from 'react-native';

import { AnimateHeight } from '@/design-system/scaffolding/AnimateHeight';
import { getTextStyle } from '@/design-system/text/getTextStyle';
import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { ReadMore } from '@/widgets/members/texts/ReadMore';

import { generateBioText } from './generateBioText';
import { profileMessages as messages } from './profileMessages';

/** Reading on grows the block smoothly. */
function AnimatedReadMore({ children = '', numberOfLines = 1, ...rest }: ComponentProps<typeof ReadMore>) {
  const { fontScale } = useWindowDimensions();
  const { lineHeight = 0 } = getTextStyle({ variant: 'bodyMedium' });
  // Starts with the height that it will most likely have, so that the page doesn't open with a movement.
  const lines = Math.min(numberOfLines, children.split('\n').length);
  return (
    <AnimateHeight initialHeight={lines * lineHeight * Math.min(fontScale, MAX_FONT_SCALE)}>
      <ReadMore numberOfLines={numberOfLines} {...rest}>
        {children}
      </ReadMore>
    </AnimateHeight>
  );
}

type BioProps = { biography: string; favoriteRegion: string; dreamWine: string };

/** What members tell about themselves. */
export function Bio({ biography, favoriteRegion, dreamWine }: BioProps) {
  const { formatMessage } = useIntl();
  const text = generateBioText({
    biography,
    favoriteRegion,
    dreamWine,
    favoriteRegionMessage: formatMessage(messages.favoriteRegion),
    dreamWineMessage: formatMessage(messages.dreamWine),
  });
  if (!text) return null;
  return (
    <AnimatedReadMore key={text} numberOfLines={biography ? 2 : 3}>
      {text.trimEnd()}
    </AnimatedReadMore>
  );
}

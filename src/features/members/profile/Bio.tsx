import { useRef, useState, type ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { AnimateHeight } from '@/design-system/scaffolding/AnimateHeight';
import { ReadMore } from '@/widgets/members/texts/ReadMore';

import { generateBioText } from './generateBioText';
import { profileMessages as messages } from './profileMessages';

function AnimatedReadMore({ children, numberOfLines }: ComponentProps<typeof ReadMore>) {
  const height = useRef(0);
  const [cutHeight, setCutHeight] = useState<number>();
  if (cutHeight === undefined) {
    return (
      <View onLayout={({ nativeEvent }) => void (height.current = nativeEvent.layout.height)}>
        <ReadMore numberOfLines={numberOfLines} onPressMore={() => setCutHeight(height.current)}>
          {children}
        </ReadMore>
      </View>
    );
  }
  return (
    <AnimateHeight initialHeight={cutHeight}>
      <ReadMore>{children}</ReadMore>
    </AnimateHeight>
  );
}

type BioProps = { biography: string; favoriteRegion: string; dreamWine: string };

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
      {text}
    </AnimatedReadMore>
  );
}

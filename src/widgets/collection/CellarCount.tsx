import { useWindowDimensions, type StyleProp, type TextStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { BLANK_LINE } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { selectBottles, selectBottlesStatus } from '@/store/collection/cellarSelectors';

const messages = defineMessages({
  bottles: { defaultMessage: '{bottleCount, plural, one {# bottle of} other {# bottles of}}', id: 'UEtlxcTb' },
  wines: { defaultMessage: '{wineCount, plural, one {# wine} other {# wines}}', id: 'Y2Fa0Fs6' },
  empty: { defaultMessage: 'Add your first bottle to get started.', id: 'uIm+j/+7' },
});

type CellarCountProps = { wineCount?: number; bottleCount?: number; style?: StyleProp<TextStyle> };

export function CellarCount({ wineCount = 0, bottleCount = 0, style }: CellarCountProps) {
  const { formatMessage } = useIntl();
  const { fontScale } = useWindowDimensions();
  const hasBottles = useAppSelector((state) => selectBottles(state).length > 0);
  const isLoaded = useAppSelector(selectBottlesStatus) === 'succeeded';

  const getText = () => {
    if (!isLoaded) return BLANK_LINE;
    if (!hasBottles) return formatMessage(messages.empty);
    return `${formatMessage(messages.bottles, { bottleCount })} ${formatMessage(messages.wines, { wineCount })}`;
  };

  return (
    <Text
      ellipsizeMode="tail"
      numberOfLines={fontScale > 1 ? undefined : 1}
      style={style}
      testID="cellar-section-list-header"
      variant="bodySmall"
      weight="medium"
    >
      {getText()}
    </Text>
  );
}

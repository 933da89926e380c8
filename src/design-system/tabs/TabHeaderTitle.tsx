import { use } from 'react';

import { Text } from '../text/Text';
import { useCustomTheme } from '../theme/useCustomTheme';
import { TabsContext } from './TabsContext';

type TabHeaderTitleProps = { title: string; idx: number };

export function TabHeaderTitle({ title, idx }: TabHeaderTitleProps) {
  const { colors } = useCustomTheme();
  const { currentIndex } = use(TabsContext);
  return (
    <Text allowFontScaling={false} color={colors.gray[currentIndex === idx ? 900 : 500]} weight="semibold">
      {title}
    </Text>
  );
}

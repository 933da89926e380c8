import { StyleSheet } from 'react-native';

import { Text, type TextProps } from '../text/Text';
import { useTitleLines } from '../text/useTitleLines';

type ScreenHeaderTitleProps = {
  title?: string;
  isSection?: boolean;
  titleStyle?: TextProps['style'];
  maxFontSizeMultiplier?: number;
  numberOfLines?: number;
};

export function ScreenHeaderTitle({ title, isSection, titleStyle, ...rest }: ScreenHeaderTitleProps) {
  const numberOfLines = useTitleLines();
  return (
    <Text
      numberOfLines={numberOfLines}
      {...rest}
      accessibilityRole={title ? 'header' : undefined}
      ellipsizeMode="tail"
      style={[styles.title, !isSection && styles.centred, titleStyle]}
      variant={isSection ? 'headlineLarge' : 'headlineMedium'}
    >
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({ title: { flex: 1, textAlign: 'auto' }, centred: { textAlign: 'center' } });

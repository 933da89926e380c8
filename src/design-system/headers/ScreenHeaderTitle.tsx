import { StyleSheet } from 'react-native';

import { Text, type TextProps } from '../text/Text';

type ScreenHeaderTitleProps = {
  title?: string;
  isSection?: boolean;
  titleStyle?: TextProps['style'];
  maxFontSizeMultiplier?: number;
};

export const ScreenHeaderTitle = ({ title, isSection, titleStyle, ...rest }: ScreenHeaderTitleProps) => (
  <Text
    {...rest}
    accessibilityRole={title ? 'header' : undefined}
    ellipsizeMode="tail"
    numberOfLines={1}
    style={[styles.title, !isSection && styles.centred, titleStyle]}
    variant={isSection ? 'headlineLarge' : 'headlineMedium'}
  >
    {title}
  </Text>
);

const styles = StyleSheet.create({ title: { flex: 1, textAlign: 'auto' }, centred: { textAlign: 'center' } });

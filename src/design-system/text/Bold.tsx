import { Text, type TextProps } from './Text';

export const Bold = (props: TextProps) => <Text {...props} weight="bold" />;

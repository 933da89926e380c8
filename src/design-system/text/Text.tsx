import { Children, use, type ComponentProps, type ReactNode, type Ref } from 'react';
import { Text as NativeText } from 'react-native';

import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { getTextStyle, type TextAppearance } from './getTextStyle';
import { MAX_FONT_SCALE } from './layout';
import { TextScale } from './TextScale';

export type TextProps = Omit<ComponentProps<typeof NativeText>, 'style' | 'children'> &
  Partial<TextAppearance> & { children?: ReactNode; ref?: Ref<NativeText> };

const decode = (child: ReactNode) => (typeof child === 'string' ? decodeHtmlEntities(child) : child);

/** The app's text element. Decodes HTML entities, which texts from the service may contain. */
export function Text({
  variant = 'bodyMedium',
  weight,
  color,
  style,
  children,
  accessibilityLabel,
  ...rest
}: TextProps) {
  return (
    <NativeText
      key={use(TextScale)}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      {...rest}
      accessibilityLabel={decodeHtmlEntities(accessibilityLabel) ?? undefined}
      style={getTextStyle({ variant, weight, color, style })}
    >
      {Array.isArray(children) ? Children.map(children, decode) : decode(children)}
    </NativeText>
  );
}

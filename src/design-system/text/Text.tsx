import { Children, type ComponentProps, type ReactNode, type Ref } from 'react';
import { Text as NativeText } from 'react-native';

import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { getTextStyle, type TextLook } from './getTextStyle';
import { MAX_FONT_SCALE } from './layout';

export type TextProps = Omit<ComponentProps<typeof NativeText>, 'style' | 'children'> &
  Partial<TextLook> & { children?: ReactNode; ref?: Ref<NativeText> };

const decode = (child: ReactNode) => (typeof child === 'string' ? decodeHtmlEntities(child) : child);

/** Every visible text of the app. Texts that come from the service may hold character references. */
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
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      {...rest}
      accessibilityLabel={decodeHtmlEntities(accessibilityLabel) ?? undefined}
      style={getTextStyle({ variant, weight, color, style })}
    >
      {Array.isArray(children) ? Children.map(children, decode) : decode(children)}
    </NativeText>
  );
}

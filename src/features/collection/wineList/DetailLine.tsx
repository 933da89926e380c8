import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const SPACE = ' ';

/** A glyph and what it stands for, cut to one line. */
export function DetailLine({ glyph, children }: { glyph: string; children: string }) {
  const { gray } = useCustomTheme().colors;
  return (
    <Text color={gray[900]} ellipsizeMode="tail" numberOfLines={1} variant="bodySmall">
      <QuorvelIcon color={gray[900]} name={glyph} size={12} />
      {SPACE}
      {children}
    </Text>
  );
}

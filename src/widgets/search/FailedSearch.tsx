import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

export type FailedSearchProps = {
  /** A glyph of the icon font. */
  icon?: string;
  title: string;
  message: string;
  onRetry: () => void;
};

/** Stands in for results that didn't come. */
export function FailedSearch({ icon = 'Chat', ...rest }: FailedSearchProps) {
  const { colors } = useCustomTheme();
  return <FailedLoad {...rest} icon={icon} iconColor={colors.gray[900]} />;
}

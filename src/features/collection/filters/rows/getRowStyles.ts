import { themed } from '@/design-system/theme/themed';

export const getRowStyles = themed(({ spacing }) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.base,
    minHeight: 48,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.baseAndAHalf,
  },
  label: { flex: 1 },
}));

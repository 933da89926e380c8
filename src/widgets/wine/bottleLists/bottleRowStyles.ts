import { themed } from '@/design-system/theme/themed';

export const getBottleRowStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderBottomColor: colors.gray[200],
    borderBottomWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.baseAndAHalf,
  },
  pressed: { backgroundColor: colors.gray[200] },
  column: { flex: 1, gap: spacing.smallest },
}));

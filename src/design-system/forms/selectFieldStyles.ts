import { themed } from '../theme/themed';

export const getSelectFieldStyles = themed(({ colors, roundness, spacing }) => ({
  field: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderColor: colors.khaki[300],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.base,
    justifyContent: 'space-between',
    minHeight: 40,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.smaller,
  },
  pressed: { backgroundColor: colors.gray[200] },
  error: { borderColor: colors.error },
  disabled: { backgroundColor: colors.gray[100], borderColor: colors.khaki[300] },
}));

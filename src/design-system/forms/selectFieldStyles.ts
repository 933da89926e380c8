import { themed } from '../theme/themed';

/** The frame of a field that opens a list. */
export const getSelectFieldStyles = themed(({ colors, roundness, spacing }) => ({
  field: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderColor: colors.khaki[300],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.base,
    height: 40,
    justifyContent: 'space-between',
    paddingHorizontal: spacing.large,
  },
  pressed: { backgroundColor: colors.gray[200] },
  error: { borderColor: colors.error },
  disabled: { backgroundColor: colors.gray[100], borderColor: colors.khaki[300] },
}));

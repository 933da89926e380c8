import { Spacing } from '@/design-system/theme/spacing';
import { themed } from '@/design-system/theme/themed';

const SIGN_WIDTH = 18;
/** The minus sign between the columns, with its gaps. */
export const MIDDLE_WIDTH = SIGN_WIDTH + 2 * Spacing.smaller;

export const getRangeStyles = themed(({ spacing }) => ({
  container: { width: '100%' },
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
  column: { flex: 1 },
  wrapping: { flexWrap: 'wrap', rowGap: spacing.base },
  between: { alignItems: 'center', width: SIGN_WIDTH },
  besideField: { alignSelf: 'flex-end', height: 40, justifyContent: 'center' },
  errorLine: { flex: 1, marginTop: spacing.base },
  atEnd: { textAlign: 'right' },
}));

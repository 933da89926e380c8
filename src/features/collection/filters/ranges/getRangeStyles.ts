import { themed } from '@/design-system/theme/themed';

/** Two columns with a sign between them. */
export const getRangeStyles = themed(({ spacing }) => ({
  container: { width: '100%' },
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
  column: { flex: 1 },
  wrapping: { flexWrap: 'wrap' },
  between: { alignItems: 'center', width: 18 },
  besideField: { alignSelf: 'flex-end', height: 40, justifyContent: 'center' },
  errorLine: { flex: 1, marginTop: spacing.base },
  atEnd: { textAlign: 'right' },
}));

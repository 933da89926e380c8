import { themed } from '@/design-system/theme/themed';

export const getSocialCardStyles = themed(({ spacing }) => ({ card: { gap: spacing.baseAndAHalf } }));

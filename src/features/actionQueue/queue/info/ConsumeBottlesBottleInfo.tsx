import { DottedLine } from '@/design-system/text/DottedLine';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { ConsumeBottleQueueItem } from '@/store/actionQueue/queueItems';

import { useConsumeBottleBottleInfo } from './useConsumeBottleBottleInfo';

export function ConsumeBottlesBottleInfo({ item }: { item: ConsumeBottleQueueItem }) {
  const { colors } = useCustomTheme();
  const { bottleInfo } = useConsumeBottleBottleInfo({ item });
  return <DottedLine color={colors.gray[500]} text={bottleInfo} variant="bodySmall" />;
}

import { DottedLine } from '@/design-system/text/DottedLine';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { AddBottleQueueItem } from '@/store/actionQueue/queueItems';

import { useAddBottleInfo } from './useAddBottleInfo';

export function AddBottlesBottleInfo({ item }: { item: AddBottleQueueItem }) {
  const { colors } = useCustomTheme();
  return <DottedLine color={colors.gray[500]} text={useAddBottleInfo({ item }).bottleInfo} variant="bodySmall" />;
}
